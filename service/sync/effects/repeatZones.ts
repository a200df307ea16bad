import { isEqual } from '../../../src/basics/isEqual'
import { isPlace } from '../../../src/models/people/timeZones'
import type { Context } from '../../context'
import type { TaskRecord } from '../../entities/records'
import type { Store } from '../../store/Store'
import type { Change } from '../changes'
import { isService } from '../publish'

/**
 * A task repeats by the clocks of whoever has given it its rule or its due date, not by those of whoever
 * completes it.
 */
export function keepRepeatZone({ store }: Context, { type, before, after, author }: Change): void {
  if (type !== 'TASK' || isService(author) || !after.repeats) return
  const isNew = (name: 'repeats' | 'dueAt') => !isEqual(before?.[name], after[name])
  if (isNew('repeats') || isNew('dueAt')) {
    note(store, after._id, store.get('USER', author.userId)?.timezone)
  }
}

/** Where nobody knows who has set the rule, its task's maker counts, or else this user. */
export const getRepeatZone = (store: Store, { _id, createdBy }: TaskRecord, userId: string) =>
  store.get('REPEAT_ZONE', _id)?.zone ??
  store.get('USER', createdBy)?.timezone ??
  store.get('USER', userId)?.timezone

/** A copy has the dates and the rule of its original, and so its clocks. */
export function copyRepeatZone(store: Store, task: TaskRecord, copyId: string, userId: string) {
  if (task.repeats) note(store, copyId, getRepeatZone(store, task, userId))
}

function note(store: Store, _id: string, zone: string | null | undefined): void {
  if (isPlace(zone)) store.put('REPEAT_ZONE', { _id, zone })
}
