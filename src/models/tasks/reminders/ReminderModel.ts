import { BaseModel } from '../../../entities/BaseModel'
import { DateUtils } from '../../../i18n/DateUtils'
import type { DateTime } from '../../../i18n/dayjs'
import { type ReminderAttributes, reminderFields } from '../taskCompanions'

/** A note to oneself that comes up with its task at a chosen time. */
export class ReminderModel extends BaseModel<ReminderAttributes> {
  static override readonly entityType = 'REMINDER'

  static override readonly fields = reminderFields

  getRemindAt(): DateTime | null {
    return DateUtils.getDateFromUserDate(this.get('remindAt'))
  }

  // Promised to other programs. Nothing here calls what follows.

  hasRemindAt(): boolean {
    return this.has('remindAt')
  }
}
