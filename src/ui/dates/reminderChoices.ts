import type { Translate } from '../../i18n/lookup'
import { DateReminderModel } from '../../models/tasks/reminders/DateReminderModel'

const LONGEST = 99
const UNITS = Object.values(DateReminderModel.RemindBeforeTypes)

/** How long before its date a reminder can come. `none` is what 0 is called. */
export const listDurations = (none: string) =>
  Array.from({ length: LONGEST + 1 }, (_, value) => ({
    value,
    label: value === 0 ? none : String(value),
  }))

export const listUnits = (t: Translate) =>
  UNITS.map((value) => ({ value, label: DateReminderModel.GetRemindTypeStrings(value, t) }))
