import type { Assignment, EntityRecord } from './records'

const lists = ['members', 'assigned', 'followers', 'notifiedUsers', 'contacts']

/** Everyone whose name a client needs to show the entity; of a task also who has given it to whom. */
export function getNamedUsers(record: EntityRecord): string[] {
  const people = lists.flatMap((name) => (record[name] as Assignment[] | undefined) ?? [])
  const ids = [record.createdBy, ...people.flatMap(({ userId, byUserId }) => [userId, byUserId])]
  return ids.filter((id): id is string => Boolean(id))
}
