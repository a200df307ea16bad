import {
  type Day,
  listNumbers,
  readDay,
  readTime,
  roundUpTime,
  type Time,
  twoDigits,
} from './calendar'
import { raiseDay, type WantedDay } from './dateWheels2'

/** What the time wheels list, and what they have chosen. */
interface TimeWheels2 extends Time {
  hours: string[]
  minutes: string[]
}

export type WantedTime = { [Part in keyof Time]: Time[Part] | null | undefined }

/** The wheels for a wanted time of a day. What is missing is taken from the clock. */
export function layOutTimeWheels(
  wanted: WantedDay & WantedTime,
  now: Date,
  allowPast: boolean,
): TimeWheels2 {
  const { hour, minute } = wanted
  const time = hour == null || minute == null ? readTime(now) : { hour, minute }
  if (allowPast || !isToday(wanted, readDay(now))) return listFrom(time, { hour: 0, minute: 0 })
  return listFrom(time, roundUpTime(readTime(now)))
}

/** Past days count as today: the date wheels don't let them stay either. */
function isToday({ year, month, day }: WantedDay, today: Day): boolean {
  if (year == null || month == null || day == null) return true
  const raised = raiseDay({ year, month, day }, today)
  return raised.year === today.year && raised.month === today.month && raised.day === today.day
}

function listFrom(wanted: Time, earliest: Time): TimeWheels2 {
  const hour = Math.max(wanted.hour, earliest.hour)
  const firstMinute = hour === earliest.hour ? earliest.minute : 0
  return {
    hour,
    minute: Math.max(wanted.minute, firstMinute),
    hours: listNumbers(earliest.hour, 23).map(twoDigits),
    minutes: listNumbers(firstMinute, 55, 5).map(twoDigits),
  }
}

/** The entry of the minute, or the next one where it lies between two steps. */
export function findMinute({ minutes, minute }: TimeWheels2): number {
  const next = minutes.findIndex((label) => Number(label) >= minute)
  return next < 0 ? minutes.length - 1 : next
}
