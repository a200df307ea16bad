import type { UserDate } from '../../attributeTypes'
import type { TaskModel } from '../TaskModel'
import type { DateReminderAttributes } from './dateReminderAttributes'

/** The date of a task that reminders of this type are for; null when there is none. */
export function findRemindedDate(
  task: TaskModel | undefined,
  type: DateReminderAttributes['type'],
  data: DateReminderAttributes['data'] | null | undefined,
): UserDate | null {
  if (!task) return null
  switch (type) {
    case 'TASK_START':
      return task.get('startAt') ?? null
    case 'TASK_DUE':
      return task.get('dueAt') ?? null
    case 'TASK_IMPORTANT_DATE': {
      const id = data?.importantDateId
      return (id && task.getImportantDate(id)?.startAt) || null
    }
    default:
      return null
  }
}
