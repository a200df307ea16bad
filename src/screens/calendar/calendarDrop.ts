import { getLocalDay, getShownDay } from '../../models/calendarDays'
import type { ScheduleAttribute } from '../../models/tasks/orderedTasks'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { readDay } from '../../ui/weeks/weeks'
import { getOverdueDay } from './calendarSections'

/** Nothing becomes overdue by hand. What was due on the day itself may change places there. */
export function isBarredFrom(day: string, task: TaskModel, viewBy: ScheduleAttribute): boolean {
  const date = task.get(viewBy)
  if (!date || viewBy === 'startAt' || day !== getOverdueDay()) return false
  return getShownDay(date) !== getLocalDay(readDay(day).toDate())
}
