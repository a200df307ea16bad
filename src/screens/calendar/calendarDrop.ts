import type { EntityManager } from '../../entities/EntityManager'
import { dayjs } from '../../i18n/dayjs'
import { getLocalDay, getShownDay } from '../../models/calendarDays'
import type { ScheduleAttribute } from '../../models/tasks/orderedTasks'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { PickedDate } from '../../models/tasks/userDates'
import { readDay } from '../../ui/weeks/weeks'
import { getOverdueDay } from './calendarSections'

export interface CalendarDrop {
  /** The day below the task, as "2024-05-15". */
  day: string
  previousTaskId: string | null
  nextTaskId: string | null
}

/** Gives the task the day on which it was dropped, and its place there. False if it can't go there. */
export function dropOnDay(
  task: TaskModel,
  { day, ...neighbours }: CalendarDrop,
  viewBy: ScheduleAttribute,
  entityManager: EntityManager,
): boolean {
  const date = task.get(viewBy)
  if (!date) return false
  const moved = moveToDay(date, day)
  if (viewBy === 'startAt') {
    task.updateStartAt({ startAt: moved, entityManager, ...neighbours })
    return true
  }
  const isLate = day === getOverdueDay()
  if (isLate && getShownDay(date) !== getLocalDay(readDay(day).toDate())) return false
  task.updateDueAt({
    dueAt: { ...moved, repeats: task.get('repeats') },
    entityManager,
    ...neighbours,
  })
  return true
}

/** The same time of day there; a whole day stays one. */
function moveToDay({ date, hasTime }: { date: string; hasTime: boolean }, day: string): PickedDate {
  const target = readDay(day)
  if (!hasTime) return { date: target, hasTime }
  const time = dayjs(date)
  const [hour, minute, second] = [time.hour(), time.minute(), time.second()]
  const [year, month, dayOfMonth] = [target.year(), target.month(), target.date()]
  return {
    date: new Date(year, month, dayOfMonth, hour, minute, second, time.millisecond()),
    hasTime,
  }
}
