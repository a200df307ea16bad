import { fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts } from '../../../platform/alerts/index.node'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { MultiSelectCreateTasksDialog } from './MultiSelectCreateTasksDialog'

test('no tasks go to a board that the user may only read', () => {
  const members = [{ _id: 'm', userId: 'me' }]
  const client = new TaskClient({
    PAPER: { map: { members } },
    PROJECT: {
      read: { name: 'Read', members, permissions: { project: { value: 'NO' } } },
      write: { name: 'Write', members, permissions: { project: { value: 'YES' } } },
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const onClose = jest.fn()
  const paper = client.get('PAPER', 'map')
  render(
    <KitProvider>
      <MultiSelectCreateTasksDialog paper={paper} type="selection" isVisible onClose={onClose} />
    </KitProvider>,
  )
  const choose = (from: string, board: string) => {
    fireEvent.press(screen.getByText(from))
    fireEvent.press(screen.getByRole('option', { name: board }))
    fireEvent.press(screen.getByText('CREATE TASKS'))
  }
  choose('No Task Board', 'Read')
  expect([alerts.length, onClose.mock.calls]).toEqual([1, []])
  choose('Read', 'Write')
  expect(onClose).toHaveBeenCalledWith(expect.objectContaining({ projectId: 'write' }))
})
