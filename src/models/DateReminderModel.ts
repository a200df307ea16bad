import type { CommonAttributes } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import { emptyMap } from '../entities/defaults'
import { enumeration } from './enumeration'

const Types = enumeration('TASK_START', 'TASK_DUE', 'TASK_IMPORTANT_DATE')
const RemindBeforeTypes = enumeration('MINUTES', 'HOURS', 'DAYS')
const RemindBeforeAllDayTypes = enumeration('DAYS')

export type DateReminderType = keyof typeof Types

export type DateReminderAttributes = CommonAttributes & {
  type?: DateReminderType
  /** The task whose date it is. */
  entityId?: string
  data: { importantDateId?: string }
  /** Who is to be reminded. */
  userId?: string
  createdBy?: string
  remindBeforeDuration: number
  remindBeforeType: keyof typeof RemindBeforeTypes
  /** For a whole day: the local time of day, such as "09:00". */
  remindBeforeAtTime: string | null
  remindAt?: string
  processed: boolean
}

/** Reminds one user ahead of a date of a task. */
export class DateReminderModel extends BaseModel<DateReminderAttributes> {
  static readonly Types = Types
  static readonly RemindBeforeTypes = RemindBeforeTypes
  static readonly RemindBeforeAllDayTypes = RemindBeforeAllDayTypes

  static override readonly entityType = 'DATE_REMINDER'

  static override readonly defaultValues = {
    data: emptyMap,
    remindBeforeDuration: 10,
    remindBeforeType: RemindBeforeTypes.MINUTES,
    remindBeforeAtTime: null,
    processed: false,
  }
}
