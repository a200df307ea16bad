/*
 * Finds the reminders of one task or of several; the two filters differ in how they treat deleted
 * reminders.
 */
import { BaseCollection } from '../entities/BaseCollection'
import { ReminderModel } from './ReminderModel'

export class ReminderCollection extends BaseCollection<ReminderModel> {
  static override readonly model = ReminderModel

  filterByTaskId(taskId: string): ReminderCollection {
    return this.keep((reminder) => reminder.get('taskId') === taskId && !reminder.isDeleted())
  }

  /** Deleted ones too. */
  filterByTaskIds(taskIds: readonly string[]): ReminderCollection {
    // The type admits undefined because a reminder's `taskId` may be missing; such a reminder
    // matches none of the given ids.
    const wanted = new Set<string | undefined>(taskIds)
    return this.keep((reminder) => wanted.has(reminder.get('taskId')))
  }
}
