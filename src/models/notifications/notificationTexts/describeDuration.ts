import { type DateTime, dayjs } from '../../../i18n/dayjs'
import type { Translate } from '../../../i18n/lookup'

/** A duration from a time on in the largest units that it fills, such as "1 month 4 days". */
export function describeDuration(
  start: Date,
  duration: number,
  unit: 'minute' | 'hour' | 'day',
  t: Translate,
): string {
  // The local calendar without its changes to and from summer time, so that a day has 24 hours.
  const from = dayjs(start).startOf('minute').utc(true)
  const [years, months, days, hours, minutes, seconds] = split(from, from.add(duration, unit))
  const parts = [
    years && t('{{count}} year', { count: years }),
    months && t('{{count}} month', { count: months }),
    days && t('{{count}} day', { count: days }),
    hours && t('{{count}} hour', { count: hours }),
    minutes && t('{{count}} minute', { count: minutes }),
    seconds && t('{{count}} second', { count: seconds }),
  ]
  return parts.filter(Boolean).join(' ')
}

const UNITS = ['year', 'month', 'date', 'hour', 'minute', 'second'] as const

/** How many of each unit, added to the earlier time, give the later one. */
function split(from: DateTime, to: DateTime): number[] {
  // From the 31st on, a month ends with the last day of the next one, however short that is.
  const monthLength = Math.max(to.subtract(1, 'month').daysInMonth(), from.date())
  const lengths = [Number.POSITIVE_INFINITY, 12, monthLength, 24, 60, 60]
  const counts = UNITS.map((unit) => to.get(unit) - from.get(unit))
  for (let index = counts.length - 1; index > 0; index -= 1) {
    if (counts[index] >= 0) continue
    counts[index] += lengths[index]
    counts[index - 1] -= 1
  }
  return counts
}
