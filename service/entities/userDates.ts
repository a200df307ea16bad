import type { UserDate } from '../../src/models/attributeTypes'
import { fromWallTime, startOfDay, toWallTime } from './wallTime'

/** A task's date as its user reads it off a calendar and a clock; whole days are at midnight. */
export const readDate = ({ date, hasTime }: UserDate, zone?: string | null): number =>
  hasTime ? toWallTime(Date.parse(date), zone) : startOfDay(Date.parse(date))

/** A whole day is kept as midnight in UTC, and so is the same everywhere. */
export const writeDate = (wall: number, hasTime: boolean, zone?: string | null): UserDate => {
  const time = hasTime ? fromWallTime(wall, zone) : startOfDay(wall)
  return { date: new Date(time).toISOString(), hasTime }
}
