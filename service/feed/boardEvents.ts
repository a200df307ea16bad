import { compareLists } from '../entities/compareLists'
import { userXml } from '../entities/markup'
import type { DocumentRecord, GroupRecord, Person } from '../entities/records'
import type { Store } from '../store/Store'
import type { FeedEvent } from './FeedEvent'

export function describeBoard(
  store: Store,
  before: DocumentRecord | null,
  after: DocumentRecord,
): FeedEvent[] {
  if (!before) return [{ type: 'PROJECT_CREATE' }]
  const { added, removed } = compareLists(before.members, after.members, ({ userId }) => userId)
  const describeMembers = (type: string, members: Person[]) =>
    members.length === 0
      ? []
      : [{ type, data: { userEntitiesXml: members.map(({ userId }) => userXml(store, userId)) } }]
  return [
    ...describeName('UPDATE_NAME', before, after),
    ...describeMembers('UPDATE_MEMBER_REMOVE', removed),
    ...describeMembers('UPDATE_MEMBER_ADD', added),
  ]
}

export function describeGroup(before: GroupRecord | null, after: GroupRecord): FeedEvent[] {
  if (!before) return [{ type: 'GROUP_CREATE', data: { value: after.name, groupId: after._id } }]
  return describeName('GROUP_UPDATE_NAME', before, after)
}

const describeName = (type: string, before: { name: string }, after: { name: string }) =>
  before.name === after.name ? [] : [{ type, data: { oldValue: before.name, value: after.name } }]
