import type { DateTime } from '../../../i18n/dayjs'
import { getNow } from '../../dates/calendarDays'
import type { TaskModel } from '../TaskModel'
import type { DateLimit } from './dateLimits'
import { isBetween, isOnOrAfter, isOnOrBefore } from './dateLimits'

/** The start as it would be today: at the task's time of day, or as a whole day. */
export function getStartAtIfToday(task: TaskModel): { date: DateTime; hasTime: boolean } {
  const now = getNow()
  const startAt = task.getStartAt()
  if (!startAt || !task.hasStartAtTime()) return { date: now.startOf('day'), hasTime: false }
  return { date: now.hour(startAt.hour()).minute(startAt.minute()), hasTime: true }
}

/** Whether the time from start to due date, or the only date that there is, touches the range. */
export function isStartAtOrDueAtInRange(task: TaskModel, from: DateLimit, to: DateLimit): boolean {
  const startAt = task.get('startAt')
  const dueAt = task.get('dueAt')
  if (startAt && dueAt) return isOnOrBefore(startAt, to) && isOnOrAfter(dueAt, from)
  const date = startAt ?? dueAt
  return date ? isBetween(date, from, to) : false
}
