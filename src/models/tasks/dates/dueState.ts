import { ServerTime } from '../../../basics/serverTime'
import type { UserDate } from '../../attributeTypes'
import { getLocalDay, getShownDay } from '../../dates/calendarDays'
import { getTime } from './userDates'

export type DueState = 'overdue' | 'today' | 'later'

/** Goes by the calendar day here: a whole day is over when its name is no longer "Today". */
export function getDueState(dueAt: UserDate, now = ServerTime.calculateServerTime()): DueState {
  if (dueAt.hasTime && getTime(dueAt) < now.getTime()) return 'overdue'
  const [day, today] = [getShownDay(dueAt), getLocalDay(now)]
  if (day < today) return 'overdue'
  return day === today ? 'today' : 'later'
}
