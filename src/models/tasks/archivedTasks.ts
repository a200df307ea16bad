import type { Instant } from '../../i18n/DateUtils'
import { toTimeText, writeTime } from '../dates/timeText'
import type { TaskCollection } from './TaskCollection'
import type { TaskModel } from './TaskModel'

/** When a task was archived; null when it isn't. */
const getArchivedAt = (task: TaskModel): string | null => {
  const archivedAt = task.isArchived() && task.get('archivedAt')
  return archivedAt ? toTimeText(archivedAt) : null
}

/** Both ends belong to the range. */
export function filterByArchivedAt(
  tasks: TaskCollection,
  start: Instant,
  end: Instant,
): TaskCollection {
  const from = writeTime(start)
  const to = writeTime(end)
  return keep(tasks, (archivedAt) => from <= archivedAt && archivedAt <= to)
}

/**
 * The latest tasks that were archived before the limit: as many as asked for, and those that were
 * archived together with the last of them, so that the next page can begin where this one ends.
 */
export function filterByArchivedAtLimit(
  tasks: TaskCollection,
  limit: Instant,
  count: number,
): TaskCollection {
  const end = writeTime(limit)
  const newestFirst = keep(tasks, (archivedAt) => archivedAt < end).orderByArchivedAt('desc')
  if (newestFirst.length <= count + 1) return newestFirst
  const last = newestFirst.models[count - 1]
  const lastArchivedAt = (last && getArchivedAt(last)) ?? end
  const page = keep(newestFirst, (archivedAt) => archivedAt >= lastArchivedAt)
  page.more = true
  return page
}

function keep(tasks: TaskCollection, test: (archivedAt: string) => boolean): TaskCollection {
  return tasks.derive(
    tasks.filter((task) => {
      const archivedAt = getArchivedAt(task)
      return archivedAt !== null && test(archivedAt)
    }),
  )
}
