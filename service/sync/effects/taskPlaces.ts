import { isEqual } from '../../../src/app/isEqual'
import type { UserDate } from '../../../src/models/attributeTypes'
import type { Context } from '../../context'
import type { TaskRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import { amend } from '../amend'
import type { Change } from '../changes'

const STEP = 1024

/** The place after the last one; the first of a list gets 0. */
export const getEndPlace = (places: unknown[]): number => {
  const numbers = places.filter((place) => typeof place === 'number')
  return numbers.length > 0 ? Math.max(...numbers) + STEP : 0
}

/**
 * A task without a place shows in no column and in no assignee's calendar. Clients leave places
 * open that they can't work out: on a board that they haven't loaded, and for other people.
 */
export function keepTaskPlaces(context: Context, { type, before, after }: Change): void {
  if (type !== 'TASK' || after.deleted) return
  const task = context.store.get('TASK', after._id) as TaskRecord
  amend(context, 'TASK', task._id, {
    ...getBoardPlaces(context, task),
    ...getCalendarPlaces(context, task, before as TaskRecord | null),
  })
}

function getBoardPlaces({ store }: Context, task: TaskRecord) {
  const places: Partial<TaskRecord> = {}
  for (const name of ['projectListPosition', 'urgencyListPosition'] as const) {
    if (!task.projectId || typeof task[name] === 'number') continue
    const others = store.find(indexes.tasksOfProject, task.projectId)
    places[name] = getEndPlace(others.map((each) => each[name]))
  }
  return places
}

const calendars = [
  ['startAt', 'listPosition'],
  ['dueAt', 'dueAtListPosition'],
] as const

const getTime = (date: UserDate | null) => Date.parse(date?.date ?? '')

/** With a new date goes a new place, which clients work out for their own user only. */
export function getCalendarPlaces(
  context: Context,
  task: TaskRecord,
  before: TaskRecord | null,
  userIds: Iterable<string | null> = task.assigned.map(({ userId }) => userId),
) {
  if (!task.startAt && !task.dueAt) return {}
  const schedule = { ...task.schedule }
  for (const userId of userIds) {
    for (const [date, name] of calendars) {
      if (!userId || !task[date]) continue
      const place = schedule[userId]?.[name]
      const isOld =
        before?.schedule[userId]?.[name] === place && !isEqual(before?.[date], task[date])
      if (typeof place === 'number' && !isOld) continue
      const newPlace = getPlaceByDate(context, task, userId, date, name)
      schedule[userId] = { ...schedule[userId], [name]: newPlace }
    }
  }
  return { schedule }
}

/** Between the user's tasks of earlier and of later dates. */
function getPlaceByDate(
  { store }: Context,
  task: TaskRecord,
  userId: string,
  date: 'startAt' | 'dueAt',
  name: 'listPosition' | 'dueAtListPosition',
): number {
  const time = getTime(task[date])
  let before = Number.NEGATIVE_INFINITY
  let after = Number.POSITIVE_INFINITY
  for (const other of store.find(indexes.tasksOfUser, userId)) {
    const place = other.schedule[userId]?.[name]
    if (typeof place !== 'number' || other._id === task._id || !other[date]) continue
    if (getTime(other[date]) <= time) before = Math.max(before, place)
    else after = Math.min(after, place)
  }
  if (before === Number.NEGATIVE_INFINITY) {
    return after === Number.POSITIVE_INFINITY ? 0 : after - STEP
  }
  const between = (before + after) / 2
  return between > before && between < after ? between : before + STEP
}
