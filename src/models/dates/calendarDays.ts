import { ServerTime } from '../../basics/serverTime'
import { type DateTime, dayjs } from '../../i18n/dayjs'
import type { UserDate } from '../attributeTypes'

export const getNow = (): DateTime => dayjs(ServerTime.calculateServerTime())

/** 20240512 for 12 May 2024: makes "YYYYMMDD", and is faster than texts where tasks are grouped. */
const toDayNumber = (year: number, month: number, day: number): number =>
  year * 10000 + (month + 1) * 100 + day

/** The beginning of such a day. */
export const readDayNumber = (day: number | string): DateTime => dayjs(String(day), 'YYYYMMDD')

/** The day that it is here at a moment. */
export function getLocalDay(time: string | Date): number {
  const date = new Date(time)
  return toDayNumber(date.getFullYear(), date.getMonth(), date.getDate())
}

/** The day as which a date is shown here. */
export function getShownDay({ date: time, hasTime }: UserDate): number {
  if (hasTime) return getLocalDay(time)
  const date = new Date(time)
  return toDayNumber(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate())
}
