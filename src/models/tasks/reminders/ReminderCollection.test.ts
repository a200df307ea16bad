import { ReminderCollection } from './ReminderCollection'

test('the reminders of a task come by time, those of the same time as they were made', () => {
  const at = (hour: number) => ({ date: `2024-05-01T${hour}:00:00.000Z`, hasTime: true })
  const reminders = new ReminderCollection([
    { _id: 'late', taskId: 'task', createdAt: '2024-04-01T10:00:00.000Z', remindAt: at(12) },
    { _id: 'second', taskId: 'task', createdAt: '2024-04-03T10:00:00.000Z', remindAt: at(11) },
    { _id: 'first', taskId: 'task', createdAt: '2024-04-02T10:00:00.000Z', remindAt: at(11) },
    { _id: 'open', taskId: 'task', createdAt: '2024-04-04T10:00:00.000Z', remindAt: null },
    { _id: 'gone', taskId: 'task', deleted: true },
    { _id: 'else', taskId: 'other' },
  ])
  const ofTask = reminders.filterByTaskId('task').orderByCreatedAt().orderByRemindAt()
  expect(ofTask.map(({ id }) => id)).toEqual(['open', 'first', 'second', 'late'])
  expect(reminders.filterByTaskIds(['task'])).toHaveLength(5)
})
