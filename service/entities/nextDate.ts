import type { RepeatRule } from '../../src/models/tasks/taskAttributes'
import { isUserDate } from './shapes'
import { readDate } from './userDates'
import { DAY, startOfDay } from './wallTime'

/** More steps than anybody's overdue task needs. */
const MAX_STEPS = 10_000

/**
 * The next date by a rule that lies in the future, so that an overdue task doesn't come back at once
 * for every time that was missed. All times are those of the user's calendar.
 */
export function findNextDate(
  { type, frequency, start }: RepeatRule,
  due: number,
  now: number,
  zone?: string | null,
): number {
  const every = Number.isInteger(frequency) && frequency > 0 ? frequency : 1
  const day = findDayOfMonth(due, isUserDate(start) ? readDate(start, zone) : due)
  const step = (times: number, from: number): number => {
    if (type === 'MONTH') return addMonths(due, times * every, day)
    if (type === 'YEAR') return addMonths(due, times * every * 12, day)
    if (type === 'WEEKDAY') return addWeekdays(from, every)
    return from + every * (type === 'WEEK' ? 7 : 1) * DAY
  }
  let next = due
  for (let times = 1; times <= MAX_STEPS && next <= Math.max(due, now); times += 1) {
    next = step(times, next)
  }
  return next
}

/**
 * What began on the 31st comes back on it after a shorter month. Else the due date's own day counts: it
 * may have been moved since the rule was made.
 */
function findDayOfMonth(due: number, start: number): number {
  const date = new Date(due)
  const day = date.getUTCDate()
  const isLast = day === getMonthLength(date.getUTCFullYear(), date.getUTCMonth())
  return isLast ? Math.max(day, new Date(start).getUTCDate()) : day
}

function addMonths(wall: number, months: number, day: number): number {
  const date = new Date(wall)
  const [year, month] = [date.getUTCFullYear(), date.getUTCMonth() + months]
  return (
    Date.UTC(year, month, Math.min(day, getMonthLength(year, month))) + (wall - startOfDay(wall))
  )
}

const getMonthLength = (year: number, month: number): number =>
  new Date(Date.UTC(year, month + 1, 0)).getUTCDate()

function addWeekdays(wall: number, days: number): number {
  let next = wall
  for (let left = Math.min(days, 99); left > 0; ) {
    next += DAY
    if (new Date(next).getUTCDay() % 6 !== 0) left -= 1
  }
  return next
}
