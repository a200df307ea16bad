import type { UserDate } from '../attributeTypes'
import type { PickedDate } from '../tasks/dates/userDates'

/*
 * Dates of March 2024 as a user sees them: "12" is a whole day, "12 17:30" a time here. So the same
 * table tells what must come out in every time zone.
 */

/** West of UTC, in it, and east of it. */
export const ZONES = ['America/New_York', 'UTC', 'Asia/Tokyo']

function toLocalDate(text: string, timeOfWholeDay: string): Date {
  const [day, time = timeOfWholeDay] = text.split(' ')
  const [hour, minute] = time.split(':')
  return new Date(2024, 2, Number(day), Number(hour), Number(minute))
}

const hasTime = (text: string) => text.includes(' ')

/** As a dialog gives it: for a whole day, some time of that day. */
export const pick = (text: string): PickedDate & { date: Date } => ({
  date: toLocalDate(text, '20:45'),
  hasTime: hasTime(text),
})

/** As entities hold it. */
export function stored(text: string | undefined): UserDate | null {
  if (!text) return null
  const date = hasTime(text) ? toLocalDate(text, '') : new Date(Date.UTC(2024, 2, Number(text)))
  return { date: date.toISOString(), hasTime: hasTime(text) }
}

/** The opposite of `stored`. A whole day that isn't kept as one shows as it is. */
export function show(date: UserDate | null | undefined): string | undefined {
  if (!date) return undefined
  if (!date.hasTime) return /^2024-03-(\d\d)T00:00:00.000Z$/.exec(date.date)?.[1] ?? date.date
  const local = new Date(date.date)
  const time = [local.getHours(), local.getMinutes()].map((part) => String(part).padStart(2, '0'))
  return `${String(local.getDate()).padStart(2, '0')} ${time.join(':')}`
}
