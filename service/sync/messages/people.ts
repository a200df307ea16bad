import { isEqual } from '../../../src/basics/isEqual'
import type { EntityType } from '../../../src/entities/EntityTypes'
import type { Patch } from '../../../src/entities/patchEngine'
import { canRead } from '../../access/readers'
import { isConfirmed } from '../../access/roles'
import type { Assignment, EntityRecord, TaskRecord } from '../../entities/records'
import { denied } from '../../http/answers'
import type { Store } from '../../store/Store'

const lists: Partial<Record<EntityType, string[]>> = {
  TASK: ['assigned', 'followers'],
  DISCUSSION: ['members'],
}

/** Those who are named, and those who are said to have named them. */
const getIds = (record: EntityRecord | null, list: string) =>
  ((record?.[list] as Assignment[] | undefined) ?? []).flatMap(({ userId, byUserId }) => [
    userId,
    byUserId,
  ])

/** Whoever hasn't confirmed their address could be anybody: they don't get at others under that name. */
export function checkConfirmed(store: Store, userId: string): void {
  if (!isConfirmed(store, userId)) throw denied()
}

/** Brings in only people whom the user has something in common with already. */
export function checkPeople(
  store: Store,
  type: EntityType,
  before: EntityRecord | null,
  after: EntityRecord,
  userId: string,
): void {
  for (const name of lists[type] ?? []) {
    const known = new Set(getIds(before, name))
    for (const id of getIds(after, name)) {
      if (!id || known.has(id)) continue
      checkPerson(store, id, userId)
    }
  }
}

/**
 * Whoever gives somebody a task is named there, and nobody else. Where the name is missing, it comes as a
 * patch.
 */
export function signAssignments(
  type: EntityType,
  before: EntityRecord | null,
  after: EntityRecord,
  userId: string,
): Patch[] {
  if (type !== 'TASK' || before?.assigned === after.assigned) return []
  const held = (before as TaskRecord | null)?.assigned ?? []
  const isHeld = (given: Assignment) =>
    held.some((each) => each.userId === given.userId && each.byUserId === given.byUserId)
  const value = (after as TaskRecord).assigned.map((each) =>
    isHeld(each) ? each : { ...each, byUserId: each.byUserId || userId },
  )
  if (value.some((each) => each.byUserId !== userId && !isHeld(each))) throw denied()
  return isEqual(value, after.assigned) ? [] : [{ op: 'UPDATE', path: '/assigned', value }]
}

export function isKnown(store: Store, personId: string | null, userId: string): boolean {
  const person = store.get('USER', personId)
  return person !== undefined && canRead(store, 'USER', person, userId)
}

export function checkPerson(store: Store, personId: string, userId: string): void {
  if (personId !== userId) checkConfirmed(store, userId)
  if (!isKnown(store, personId, userId)) throw denied()
}
