import { type Demo, demoId, userId } from './Demo'
import { taskId } from './taskId'

/** The demo user's own reminders. */
export function addReminders(demo: Demo): void {
  const createdBy = userId('ellen')
  demo.add('REMINDER', {
    _id: demoId('reminder council'),
    createdBy,
    userId: createdBy,
    taskId: taskId('shop', 'Ask the council about the awning'),
    remindAt: demo.date([1, '09:00']),
    notes: 'Take the drawing along',
  })
  const id = taskId('autumn', 'Order oak for the first thirty tables')
  const dueAt = demo.date([0, '15:00']).date
  const remindAt = new Date(Date.parse(dueAt) - 3_600_000).toISOString()
  demo.add('DATE_REMINDER', {
    _id: demoId('reminder oak'),
    createdBy,
    userId: createdBy,
    type: 'TASK_DUE',
    entityId: id,
    data: {},
    remindBeforeDuration: 1,
    remindBeforeType: 'HOURS',
    remindBeforeAtTime: null,
    remindAt,
    processed: remindAt < demo.ago(0),
  })
}
