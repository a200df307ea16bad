import { type Day, fitDay, getMonthLength, readDay } from './calendar'

interface DateWheels {
  firstMonth: number
  firstDay: number
  lastDay: number
  firstYear: number
  lastYear: number
}

/** What the date wheels list for a date. With `today` given, past days are left out. */
export function listDateWheels(date: Date, today: Day | null): DateWheels {
  const { year, month } = readDay(date)
  const isThisYear = today !== null && year === today.year
  return {
    firstMonth: isThisYear ? today.month : 0,
    firstDay: isThisYear && month === today.month ? today.day : 1,
    lastDay: getMonthLength(year, month),
    firstYear: Math.max(year - 100, today?.year ?? 0),
    lastYear: year + 100,
  }
}

/** The date with another month. Like the others here, it gives the date itself if nothing changes. */
export function turnMonth(date: Date, month: number, today: Day | null): Date {
  const day = readDay(date)
  return month === day.month ? date : moveTo(date, fitDay({ ...day, month }, today))
}

export function turnDay(date: Date, day: number): Date {
  const old = readDay(date)
  return day === old.day ? date : moveTo(date, { ...old, day })
}

export function turnYear(date: Date, year: number, today: Day | null): Date {
  const { year: oldYear, month, day } = readDay(date)
  if (year === oldYear) return date
  return moveTo(date, fitDay(fitDay({ year, month, day }, null), today))
}

function moveTo(date: Date, { year, month, day }: Day): Date {
  const moved = new Date(date)
  moved.setFullYear(year, month, day)
  return moved
}
