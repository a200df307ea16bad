import type { Instant } from '../../i18n/DateUtils'
import { dayjs } from '../../i18n/dayjs'
import { type Day, roundUpTime, type Time } from './calendar'
import type { DateView } from './dateTimeModalValue'

/** What the dialog holds: the parts that its wheels turn one by one. */
export interface DateParts extends Day, Time {
  hasTime: boolean
}

export type PickedDate = { date: Date; hasTime: boolean } | { date: null; hasTime: false }

/** Whole days are kept as UTC midnight, so they are read there; all else in local time. */
export function readDateParts(
  date: Instant | null | undefined,
  hasTime: boolean,
  now: Date,
): DateParts {
  const isWholeDay = date != null && !hasTime
  const read = isWholeDay ? dayjs.utc(date.valueOf()) : dayjs((date ?? now).valueOf())
  return {
    year: read.year(),
    month: read.month(),
    day: read.date(),
    ...roundUpTime({ hour: read.hour(), minute: read.minute() }),
    hasTime: date != null && hasTime,
  }
}

export function buildPickedDate(parts: DateParts): PickedDate {
  const { year, month, day, hour, minute, hasTime } = parts
  return { date: new Date(year, month, day, hour, minute), hasTime }
}

/** What is left when the user removes what the wheels show: no date, or the day without its time. */
export function removePicked({ year, month, day }: Day, view: DateView): PickedDate {
  if (view === 'DATE') return { date: null, hasTime: false }
  return { date: new Date(year, month, day), hasTime: false }
}
