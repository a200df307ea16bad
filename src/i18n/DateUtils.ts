import { ServerTime } from '../basics/serverTime'
import {
  compareDates,
  isDateSameDay,
  isDateSameTime,
  isSameDateOrAfter,
  isSameDateOrBefore,
} from './dates/compareDates'
import {
  calendarDay,
  createDateFast,
  createUserDateFromLocalDate,
  getDateFromUserDate,
  type Instant,
  toLocalDate,
  type UserDate,
} from './dates/userDate'
import type { DateTime } from './dayjs'
import { formatDate } from './I18nHelpers'
import type { Translate } from './lookup'
import { withinSentence } from './withinSentence'

export type { Instant, UserDate } from './dates/userDate'

/** The dates of users as texts in their language, and their comparison by calendar day. */
export const DateUtils = {
  getDateString,
  isNamedDay,
  formatUserDate,
  formatUserDateTime,
  formatUserDateRange,
  getFormattedDateShort,
  getFormattedDateDiscussionHeader,
  getFormattedMyPeopleColumnGroupHeader,
  getFormattedCompletedColumnGroupHeader: getFormattedMyPeopleColumnGroupHeader,
  getDayLabel,
  getFormattedScheduleColumnHeader,
  createUserDateFromLocalDate,
  getDateFromUserDate,
  createDateFast,
  compareDates,
  isSameDateOrBefore,
  isSameDateOrAfter,
  isDateSameDay,
  isDateSameTime,
  get5MinuteInterval,
}

const DAY = 24 * 60 * 60 * 1000

const getNow = () => toLocalDate(ServerTime.calculateServerTime())

type DateStringOptions = {
  date: DateTime
  now: DateTime
  /** Whether yesterday has a name too. */
  negative: boolean
  t: Translate
}

/** "Today" or a neighbour of it. */
function getDateString({ date, now, negative, t }: DateStringOptions): string | undefined {
  const daysFromNow = (calendarDay(date) - calendarDay(now)) / DAY
  if (daysFromNow === 1) return t('Tomorrow')
  if (daysFromNow === 0) return t('Today')
  if (daysFromNow === -1 && negative) return t('Yesterday')
  return undefined
}

/** Whether a short date says "Today" or a neighbour of it: English puts no "on" before that. */
function isNamedDay(instant: Instant): boolean {
  return Math.abs(calendarDay(toLocalDate(instant)) - calendarDay(getNow())) <= DAY
}

const isThisYear = (date: DateTime) => getNow().year() === date.year()

const withYear = (pattern: string, date: DateTime) =>
  isThisYear(date) ? pattern : `${pattern} YYYY`

function formatUserDate(t: Translate, userDate: UserDate, ordinal = false): string {
  const date = getDateFromUserDate(userDate)
  const hasTime = userDate.hasTime && !userDate.hideTime
  const label = getDateString({ date, now: getNow(), negative: false, t })
  if (label) return hasTime ? `${label} ${formatDate(date, 'HH:mm')}` : label
  const day = withYear(ordinal ? 'Do MMM' : 'D MMM', date)
  return formatDate(date, hasTime ? `${day} HH:mm` : day)
}

function formatUserDateTime(userDate: UserDate): string {
  return formatDate(getDateFromUserDate(userDate), 'HH:mm')
}

function formatUserDateRange(
  t: Translate,
  start: UserDate,
  end: UserDate,
  ordinal = false,
): string {
  const startText = formatUserDate(t, start, ordinal)
  const isOneDay = isDateSameDay(
    getDateFromUserDate(start),
    getDateFromUserDate(end),
    start.hasTime,
  )
  if (isOneDay && !start.hasTime) return startText
  const endText = isOneDay
    ? formatUserDateTime(end)
    : withinSentence(formatUserDate(t, end, ordinal))
  return `${startText} - ${endText}`
}

/** For the time of an event: "Yesterday 18:00", "2 May 18:00". */
function getFormattedDateShort(t: Translate, instant: Instant): string {
  const date = toLocalDate(instant)
  const label = getDateString({ date, now: getNow(), negative: true, t })
  if (label) return `${label} ${formatDate(date, 'HH:mm')}`
  return formatDate(date, `${withYear('D MMM', date)} HH:mm`)
}

function getFormattedDateDiscussionHeader(t: Translate, instant: Instant): string {
  const date = toLocalDate(instant)
  const label = getDateString({ date, now: getNow(), negative: true, t })
  return label ?? formatDate(date, withYear('dddd Do MMMM', date)).toUpperCase()
}

/** Groups past days more coarsely the older they are. Everything from this Monday on has its day. */
function getFormattedMyPeopleColumnGroupHeader(t: Translate, instant: Instant): string {
  const date = toLocalDate(instant)
  const now = getNow()
  const isSince = (start: DateTime) => date.valueOf() >= start.valueOf()
  const label = getDateString({ date, now, negative: true, t })
  if (label) return label
  if (isSince(now.startOf('isoWeek'))) return formatDate(date, 'dddd Do MMMM')
  if (isSince(now.subtract(1, 'week').startOf('isoWeek'))) return t('Last Week')
  if (isSince(now.startOf('month'))) return t('This Month')
  if (isSince(now.subtract(1, 'month').startOf('month'))) return t('Last Month')
  return formatDate(date, isThisYear(date) ? 'MMMM' : 'MMMM, YYYY')
}

function getDayLabel(t: Translate, date: DateTime): string {
  return getDateString({ date, now: getNow(), negative: false, t }) ?? formatDate(date, 'ddd')
}

function getFormattedScheduleColumnHeader(t: Translate, instant: Instant): string {
  const date = toLocalDate(instant)
  const label = getDateString({ date, now: getNow(), negative: false, t })
  return label ? `${label} ${formatDate(date, 'Do')}` : formatDate(date, 'ddd Do')
}

const MINUTE = 60 * 1000

/** The next time that ends in 0 or 5 minutes and is at least a minute away. */
function get5MinuteInterval(): DateTime {
  const soon = ServerTime.calculateServerTime().getTime() + MINUTE
  const minutes = Math.floor(soon / MINUTE)
  return toLocalDate(Math.ceil(minutes / 5) * 5 * MINUTE + (soon % 1000))
}
