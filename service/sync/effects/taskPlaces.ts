import type { Context } from '../../context'
import type { TaskRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import { amend } from '../amend'
import type { Change } from '../changes'
import { isService } from '../publish'
import { placeInCalendars, STEP } from './calendarPlaces'

/** The place after the last one; the first of a list gets 0. */
export function getEndPlace(places: readonly unknown[]): number {
  let last = Number.NEGATIVE_INFINITY
  for (const place of places) if (typeof place === 'number' && place > last) last = place
  return last === Number.NEGATIVE_INFINITY ? 0 : last + STEP
}

/**
 * A task without a place shows in no column and in no assignee's calendar. Clients leave places
 * open that they can't work out: on a board that they haven't loaded, and for other people.
 */
export function keepTaskPlaces(context: Context, { type, before, after, author }: Change): void {
  if (type !== 'TASK' || after.deleted) return
  const task = context.store.get('TASK', after._id) as TaskRecord
  // What the service itself schedules, perhaps among hundreds of others, has its places already.
  const isScheduled = isService(author) && before && before.schedule !== after.schedule
  amend(context, 'TASK', task._id, {
    ...getBoardPlaces(context, task),
    ...(!isScheduled && getCalendarPlaces(context, task, before as TaskRecord | null)),
  })
}

function getCalendarPlaces(context: Context, task: TaskRecord, before: TaskRecord | null) {
  if (!task.startAt && !task.dueAt) return {}
  const userIds = task.assigned.map(({ userId }) => userId)
  return { schedule: placeInCalendars(context.store, [{ task, before, userIds }]).get(task._id) }
}

function getBoardPlaces({ store }: Context, task: TaskRecord) {
  const places: Partial<TaskRecord> = {}
  for (const name of ['projectListPosition', 'urgencyListPosition'] as const) {
    if (!task.projectId || typeof task[name] === 'number') continue
    places[name] = getEndPlace(store.find(indexes[name], task.projectId))
  }
  return places
}
