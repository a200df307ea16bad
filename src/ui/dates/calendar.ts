/** A calendar day as the wheels have it. January is month 0. */
export interface Day {
  year: number
  month: number
  day: number
}

export interface Time {
  hour: number
  minute: number
}

/** The day that the device's clock shows. */
export const readDay = (date: Date): Day => ({
  year: date.getFullYear(),
  month: date.getMonth(),
  day: date.getDate(),
})

/** The time that the device's clock shows. */
export const readTime = (date: Date): Time => ({
  hour: date.getHours(),
  minute: date.getMinutes(),
})

export const getMonthLength = (year: number, month: number): number =>
  new Date(Date.UTC(year, month + 1, 0)).getUTCDate()

/**
 * The same day, or the last one of a month that is too short for it. With `today` given, a month or a
 * day of the current year that has passed becomes the current one.
 */
export function fitDay({ year, month, day }: Day, today: Day | null): Day {
  const isThisYear = today !== null && year === today.year
  const fitMonth = isThisYear ? Math.max(month, today.month) : month
  const fit = Math.min(day, getMonthLength(year, fitMonth))
  const isThisMonth = isThisYear && fitMonth === today.month
  return { year, month: fitMonth, day: isThisMonth ? Math.max(fit, today.day) : fit }
}

const LAST_STEP = 23 * 60 + 55

/** The next time that the minute wheel has. The last minutes of a day stay on that day. */
export function roundUpTime({ hour, minute }: Time): Time {
  const steps = Math.ceil((hour * 60 + minute) / 5)
  const minutes = Math.min(steps * 5, LAST_STEP)
  return { hour: Math.floor(minutes / 60), minute: minutes % 60 }
}

export const twoDigits = (number: number): string => String(number).padStart(2, '0')

/** The entries of a wheel of numbers, both ends included. */
export const listNumbers = (first: number, last: number, step = 1): number[] =>
  Array.from(
    { length: Math.max(0, Math.floor((last - first) / step) + 1) },
    (_, index) => first + index * step,
  )
