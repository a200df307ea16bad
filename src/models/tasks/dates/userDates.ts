import { DateUtils, type Instant } from '../../../i18n/DateUtils'
import type { UserDate } from '../../attributeTypes'

/** A date as screens give it: a time, or for a whole day any time of that day here. */
export type PickedDate = { date?: Instant | null; hasTime?: boolean }

/** A date that was picked here, as entities hold it. */
export function toUserDate({ date, hasTime }: { date: Instant; hasTime?: boolean }): UserDate {
  const kept = DateUtils.createUserDateFromLocalDate({ date, hasTime })
  return { date: new Date(kept.date).toISOString(), hasTime: kept.hasTime }
}

export const readPickedDate = (picked: PickedDate | null | undefined): UserDate | null =>
  picked?.date ? toUserDate({ date: picked.date, hasTime: picked.hasTime }) : null

export const getTime = ({ date }: UserDate): number => new Date(date).getTime()

export function isSameUserDate(a: UserDate | null, b: UserDate | null): boolean {
  if (!a || !b) return !a && !b
  return a.hasTime === b.hasTime && getTime(a) === getTime(b)
}

/** The same calendar day as a whole day, or as the time at which it begins here. */
export function changeKindKeepingDay(date: UserDate, hasTime: boolean): UserDate {
  if (date.hasTime === hasTime) return date
  const shown = DateUtils.getDateFromUserDate(date)
  return toUserDate({ date: new Date(shown.year(), shown.month(), shown.date()), hasTime })
}
