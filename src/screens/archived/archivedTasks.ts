import { groupBy } from '../../basics/groupBy'
import { getLocalDay, readDayNumber } from '../../models/dates/calendarDays'
import { toTime } from '../../models/dates/toTime'
import type { FindPlace, PlacedTask } from '../../models/tasks/LiveTaskList'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { isAssigned } from '../../models/tasks/taskConditions'
import { createStateTest, type FilterState } from '../../models/tasks/taskFilterState'
import { toDay, type Week } from '../../ui/weeks/weeks'

interface ArchiveChoice {
  week: Week
  filterState: FilterState
  /** Leaves out the tasks of other boards. */
  projectId?: string
  /** Whose tasks are shown: a user's id, "anybody" or "nobody"; without it, all of them. */
  userId?: string
}

/** Groups the tasks that were archived in a week by their day, in the order of their archiving. */
export function placeByArchiving({ week, filterState, projectId, userId }: ArchiveChoice) {
  const [start, end] = [week.start.valueOf(), week.end.valueOf()]
  return (): FindPlace => {
    const isTheirs = userId === undefined ? () => true : isAssigned([userId])
    const isWanted = createStateTest(filterState)
    return (task) => {
      const archivedAt = task.isArchived() && task.get('archivedAt')
      if (!archivedAt || (projectId && task.get('projectId') !== projectId)) return null
      const order = toTime(archivedAt)
      const isThen = start <= order && order <= end
      if (!isThen || !isTheirs(task) || !isWanted(task)) return null
      return { group: getLocalDay(archivedAt), order }
    }
  }
}

interface ArchiveSection {
  key: string
  /** The day as "2024-05-15". */
  date: string
  /** None while the day is collapsed. */
  data: readonly TaskModel[]
  tasksCount: number
}

/** The latest day comes first. */
export function getGroupedTasks(
  placed: readonly PlacedTask[],
  collapsed: ReadonlySet<string>,
): readonly ArchiveSection[] {
  const days = groupBy(placed, ({ group }) => group)
  return [...days].reverse().map(([day, tasks]) => {
    const date = toDay(readDayNumber(day))
    const data = collapsed.has(date) ? [] : tasks.map(({ task }) => task)
    return { key: `date_${date}`, date, data, tasksCount: tasks.length }
  })
}
