import type { CommonAttributes } from '../../entities/BaseModel'
import { BaseModel } from '../../entities/BaseModel'
import { DateUtils } from '../../i18n/DateUtils'
import type { DateTime } from '../../i18n/dayjs'
import type { UserDate } from '../attributeTypes'

export type ReminderAttributes = CommonAttributes & {
  taskId?: string
  /** Who is to be reminded. */
  userId?: string
  createdBy?: string
  remindAt?: UserDate | null
  notes?: string
}

/** A note to oneself that comes up with its task at a chosen time. */
export class ReminderModel extends BaseModel<ReminderAttributes> {
  static override readonly entityType = 'REMINDER'

  hasRemindAt(): boolean {
    return this.has('remindAt')
  }

  getRemindAt(): DateTime | null {
    return DateUtils.getDateFromUserDate(this.get('remindAt'))
  }
}
