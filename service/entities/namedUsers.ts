import type { EntityRecord, Person } from './records'

const lists = ['members', 'assigned', 'followers', 'notifiedUsers', 'contacts']

/** Everyone whose name a client needs to show the entity. */
export function getNamedUsers(record: EntityRecord): string[] {
  const people = lists.flatMap((name) => (record[name] as Person[] | undefined) ?? [])
  const ids = [record.createdBy, ...people.map(({ userId }) => userId)]
  return ids.filter((id): id is string => Boolean(id))
}
