import type { EntityManager } from '../../entities/EntityManager'
import type { DateTime } from '../../i18n/dayjs'
import { getLocalDay, getNow, getShownDay, readDayNumber } from '../../models/dates/calendarDays'
import type { FindPlace, PlacedTask } from '../../models/tasks/LiveTaskList'
import type { ScheduleAttribute } from '../../models/tasks/order/orderedTasks'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { isToDo } from '../../models/tasks/taskConditions'
import { createStateTest, type FilterState } from '../../models/tasks/taskFilterState'
import type { SectionModel } from '../../ui/sortable/types'
import { parseDay, toDay, type Week } from '../../ui/weeks/weeks'

interface CalendarChoice {
  /** Whose tasks are shown: a user's id, "anybody" or "nobody". */
  userId: string
  viewBy: ScheduleAttribute
  filterState: FilterState
}

export interface CalendarSection extends SectionModel<TaskModel> {
  /** The day as "2024-05-15". */
  id: string
  /** Also while the day is collapsed, when `data` is empty. */
  tasksCount: number
}

/** Groups the tasks of a calendar by their day, in the order that their user gave them. */
export function placeByDay({ userId, viewBy, filterState }: CalendarChoice) {
  return (entityManager: EntityManager): FindPlace => {
    const isTheirs = isToDo(userId, entityManager)
    const isWanted = createStateTest(filterState)
    return (task) => {
      const date = task.get(viewBy)
      if (!date || !task.hasScheduleListPosition(userId, viewBy)) return null
      if (!isTheirs(task) || !isWanted(task)) return null
      const order = task.getScheduleListPosition(userId, viewBy) ?? 0
      return { group: getShownDay(date), order }
    }
  }
}

/**
 * The days of a week with their tasks. In the current one the days that are over are left out: what
 * was due on them is overdue and stands under yesterday, what began on them stands under today.
 */
export function getDaySections(
  placed: readonly PlacedTask[],
  { start, end }: Week,
  viewBy: ScheduleAttribute,
  collapsed: ReadonlySet<string>,
): readonly CalendarSection[] {
  const now = getNow()
  const today = toNumber(now)
  const [monday, sunday] = [toNumber(start), toNumber(end)]
  const isCurrent = monday <= today
  const first = isCurrent ? today : monday
  const dayOfEarlier = viewBy === 'dueAt' ? toNumber(now.subtract(1, 'day')) : today
  const days = new Map<number, TaskModel[]>()
  for (let day = start; toNumber(day) <= sunday; day = day.add(1, 'day')) {
    if (toNumber(day) >= first) days.set(toNumber(day), [])
  }
  for (const { task, group } of placed) {
    const ownDay = Number(group)
    if (ownDay > sunday || (ownDay < first && !isCurrent)) continue
    const day = ownDay < first ? dayOfEarlier : ownDay
    const tasks = days.get(day)
    if (tasks) tasks.push(task)
    else days.set(day, [task])
  }
  return [...days.keys()]
    .sort((a, b) => a - b)
    .map((day) => {
      const tasks = days.get(day) ?? []
      const id = toDay(readDayNumber(day))
      return { id, data: collapsed.has(id) ? [] : tasks, tasksCount: tasks.length }
    })
}

const toNumber = (day: DateTime): number => getLocalDay(day.toDate())

/** Under which day of the calendar overdue tasks stand. */
const getOverdueDay = (): string => toDay(getNow().subtract(1, 'day'))

/** Nothing becomes overdue by hand. What was due on the day itself may change places there. */
export function isBarredFrom(day: string, task: TaskModel, viewBy: ScheduleAttribute): boolean {
  const date = task.get(viewBy)
  if (!date || viewBy === 'startAt' || day !== getOverdueDay()) return false
  return getShownDay(date) !== toNumber(parseDay(day))
}
