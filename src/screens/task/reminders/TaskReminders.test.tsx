import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { keepDraft } from '../../../basics/disk/drafts'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { TaskReminders } from './TaskReminders'

test('notes that were begun before the app was started again leave what another device has added', async () => {
  const remindAt = { date: '2030-03-05T09:00:00.000Z', hasTime: true }
  const notes = 'Bring tape\nAsk for ash'
  const client = new TaskClient({
    TASK: { task: { permissions: { reminder: { value: 'YES' } } } },
    REMINDER: { reminder: { taskId: 'task', userId: 'me', remindAt, notes } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  keepDraft('me', 'reminder:task:reminder', { text: 'Bring glue', before: 'Bring tape' })
  render(
    <KitProvider>
      <TaskReminders
        task={client.task}
        project={null}
        themeStyle="STYLE_1"
        navigation={{} as never}
      />
    </KitProvider>,
  )
  fireEvent.press(screen.getByText(/5th March 2030/))
  for (const dialog of ['Date', 'Time']) {
    await screen.findByLabelText(dialog)
    fireEvent.press(screen.getByText('OK'))
  }
  await screen.findByDisplayValue('Bring glue')
  fireEvent.press(screen.getByText('DONE'))
  const reminder = client.get('REMINDER', 'reminder')
  await waitFor(() => expect(reminder.get('notes')).toBe('Bring glue\nAsk for ash'))
})
