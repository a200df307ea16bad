import { type Day, fitDay, getMonthLength, listNumbers } from './calendar'

/** What the date wheels list, and what they have chosen. */
interface DateWheels2 extends Day {
  years: string[]
  firstMonth: number
  days: string[]
}

export type WantedDay = { [Part in keyof Day]: Day[Part] | null | undefined }

/** The wheels for a wanted day, or for today when a part of it is missing. */
export function layOutDateWheels(wanted: WantedDay, today: Day, allowPast: boolean): DateWheels2 {
  const { year, month, day } = wanted
  const start = year == null || month == null || day == null ? today : { year, month, day }
  const chosen = allowPast ? fitDay(start, null) : raiseDay(start, today)
  const isThisYear = !allowPast && chosen.year === today.year
  const isThisMonth = isThisYear && chosen.month === today.month
  const firstDay = isThisMonth ? today.day : 1
  const [firstYear, lastYear] = listYears(start.year, allowPast ? null : today.year)
  return {
    ...chosen,
    years: listNumbers(firstYear, lastYear).map(String),
    firstMonth: isThisYear ? today.month : 0,
    days: listNumbers(firstDay, getMonthLength(chosen.year, chosen.month)).map(String),
  }
}

/** The day, or today's part of it wherever that part has passed. */
export function raiseDay(day: Day, today: Day): Day {
  return fitDay({ ...day, year: Math.max(day.year, today.year) }, today)
}

function listYears(year: number, thisYear: number | null): [first: number, last: number] {
  if (thisYear === null || thisYear < year - 100) return [year - 100, year + 100]
  return [thisYear, Math.max(year, thisYear) + 100]
}
