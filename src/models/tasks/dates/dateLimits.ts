import type { Instant } from '../../../i18n/DateUtils'
import { dayjs } from '../../../i18n/dayjs'
import type { UserDate } from '../../attributeTypes'
import { toTimeText, writeTime } from '../../dates/timeText'

/** An end of a range of dates: timed dates are held against the moment, whole days against its day. */
export type DateLimit = { moment: string; day: string }

/** Made once, before the dates of thousands of tasks are held against it. */
export function toDateLimit(moment: Instant): DateLimit {
  const date = dayjs.isDayjs(moment) ? moment : dayjs(moment)
  return { moment: writeTime(date), day: date.format('YYYY-MM-DD') }
}

const getDay = ({ date }: UserDate): string => toTimeText(date).slice(0, 10)

export const isOnOrBefore = (date: UserDate, limit: DateLimit): boolean =>
  date.hasTime ? toTimeText(date.date) <= limit.moment : getDay(date) <= limit.day

export const isOnOrAfter = (date: UserDate, limit: DateLimit): boolean =>
  date.hasTime ? toTimeText(date.date) >= limit.moment : getDay(date) >= limit.day

/** Both ends belong to the range. */
export const isBetween = (date: UserDate, from: DateLimit, to: DateLimit): boolean =>
  isOnOrAfter(date, from) && isOnOrBefore(date, to)
