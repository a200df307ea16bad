import { BaseCollection } from '../../../entities/BaseCollection'
import { byCreatedAt } from '../../dates/byCreatedAt'
import { toTime } from '../../dates/toTime'
import { ReminderModel } from './ReminderModel'

export class ReminderCollection extends BaseCollection<ReminderModel> {
  static override readonly model = ReminderModel

  filterByTaskId(taskId: string): ReminderCollection {
    return this.keep((reminder) => reminder.get('taskId') === taskId && !reminder.isDeleted())
  }

  /** Deleted ones too. */
  filterByTaskIds(taskIds: readonly string[]): ReminderCollection {
    const wanted = new Set<string | undefined>(taskIds)
    return this.keep((reminder) => wanted.has(reminder.get('taskId')))
  }

  /** Those without a time come first. */
  orderByRemindAt(): ReminderCollection {
    return this.derive(this.sortBy((reminder) => toTime(reminder.get('remindAt')?.date) || 0))
  }

  orderByCreatedAt(): ReminderCollection {
    return this.derive(this.models.slice().sort(byCreatedAt))
  }
}
