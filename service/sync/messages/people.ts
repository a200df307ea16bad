import type { EntityType } from '../../../src/entities/EntityTypes'
import { hasBlocked } from '../../access/blocked'
import { canRead } from '../../access/readers'
import type { Assignment, EntityRecord } from '../../entities/records'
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
      // In a chat of two, what comes from a blocked person is kept back anyway.
      if (after.type === 'MULTI_USER' && hasBlocked(store, id, userId)) throw denied()
    }
  }
}

export function checkPerson(store: Store, personId: string, userId: string): void {
  const person = store.get('USER', personId)
  if (!person || !canRead(store, 'USER', person, userId)) throw denied()
}
