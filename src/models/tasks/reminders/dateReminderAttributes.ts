import {
  flag,
  id,
  number,
  oneOf,
  optional,
  orNull,
  type RecordOf,
  record,
  time,
  word,
} from '../../../basics/kinds'
import { commonFields } from '../../../entities/commonFields'
import { enumeration } from '../../enumeration'

export const Types = enumeration('TASK_START', 'TASK_DUE', 'TASK_IMPORTANT_DATE')
export const RemindBeforeTypes = enumeration('MINUTES', 'HOURS', 'DAYS')
export const RemindBeforeAllDayTypes = enumeration('DAYS')

export type DateReminderType = keyof typeof Types

export const dateReminderFields = {
  ...commonFields,
  type: optional(oneOf(Types)),
  /** The task whose date it is. */
  entityId: optional(id),
  data: record({ importantDateId: optional(id) }),
  /** Who is to be reminded. */
  userId: optional(id),
  createdBy: optional(id),
  remindBeforeDuration: number,
  remindBeforeType: oneOf(RemindBeforeTypes),
  /** For a whole day: the local time of day, such as "09:00". */
  remindBeforeAtTime: orNull(word),
  remindAt: optional(time),
  processed: flag,
}

export type DateReminderAttributes = RecordOf<typeof dateReminderFields>
