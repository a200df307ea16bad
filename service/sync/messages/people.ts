import type { EntityType } from '../../../src/entities/EntityTypes'
import { canRead } from '../../access/readers'
import type { EntityRecord, Person } from '../../entities/records'
import { denied } from '../../http/answers'
import type { Store } from '../../store/Store'

const lists: Partial<Record<EntityType, string[]>> = {
  TASK: ['assigned', 'followers'],
  DISCUSSION: ['members'],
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
    const known = new Set((before?.[name] as Person[] | undefined)?.map((each) => each.userId))
    for (const person of after[name] as Person[]) {
      if (person.userId && !known.has(person.userId)) checkPerson(store, person.userId, userId)
    }
  }
}

export function checkPerson(store: Store, personId: string, userId: string): void {
  const person = store.get('USER', personId)
  if (!person || !canRead(store, 'USER', person, userId)) throw denied()
}
