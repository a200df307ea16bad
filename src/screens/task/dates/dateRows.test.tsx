import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { TaskReminders } from '../reminders/TaskReminders'
import { TaskDue } from './dateRows'

const permissions = (value: 'YES' | 'NO') => ({ task: { value }, reminder: { value } })

test('what asks for a date, a repeat or a reminder goes with the right to set it', () => {
  const dueAt = { date: '2030-03-05T00:00:00.000Z', hasTime: false }
  const client = new TaskClient({ TASK: { task: { dueAt, permissions: permissions('YES') } } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const place = { task: client.task, project: null, themeStyle: 'STYLE_1' } as const
  const section = { ...place, navigation: {} as never }
  render(
    <KitProvider>
      <TaskDue {...section} />
      <TaskReminders {...section} />
    </KitProvider>,
  )
  const isAsked = () => screen.queryByText('CANCEL') !== null
  for (const name of ['Due', 'Due, 5 Mar 2030', 'Add Repeat', 'Add reminder']) {
    fireEvent.press(screen.queryByText(name) ?? screen.getByRole('button', { name }))
    const seen = [isAsked()]
    for (const value of ['NO', 'YES'] as const) {
      act(() => void client.task.set('permissions', permissions(value)))
      seen.push(isAsked())
    }
    expect([name, ...seen]).toEqual([name, true, false, false])
  }
})
