import type { EntityType } from '../../src/entities/EntityTypes'
import { getLooseTaskPermissions } from '../../src/models/tasks/looseTaskPermissions'
import {
  type ChatRecord,
  type DocumentRecord,
  type EntityRecord,
  isDocumentType,
  type TaskRecord,
  type UserRecord,
} from '../entities/records'
import type { Store } from '../store/Store'
import { getWithheldFilesId, hasBlocked } from './blocked'
import { getLinkedTaskPermissions, getPermissionMap } from './permissionMaps'
import { areAcquainted } from './readers'
import { getRole } from './roles'

/** Where somebody is and what they do. Whom they have blocked doesn't see it. */
export const whereabouts: readonly string[] = [
  'timezone',
  'lastActiveAt',
  'presenceStatusType',
  'presenceStatusText',
  'presenceStatusClearType',
  'presenceStatusClearAt',
]

/** What others get to see of a person. */
const profile = new Set([
  ...whereabouts,
  '_id',
  'fullname',
  'email',
  'avatarUrl',
  'avatarPalette',
  'status',
  'deleted',
  'deletedAt',
  'createdAt',
])

/** What those see of a person who have nothing to do with them: whose words they are reading. */
const nameplate = [
  '_id',
  'fullname',
  'avatarUrl',
  'avatarPalette',
  'status',
  'deleted',
  'createdAt',
] as const

export const isInProfile = (attribute: string) => profile.has(attribute)

/** The entity as this reader gets it: with their rights, and of other people what concerns them. */
export function getView(
  store: Store,
  type: EntityType,
  record: EntityRecord,
  readerId: string,
): EntityRecord {
  if (type === 'USER') return getUserView(store, record as UserRecord, readerId)
  if (type === 'DISCUSSION') return getChatView(store, record as ChatRecord, readerId)
  const permissions = getPermissions(store, type, record, readerId)
  return permissions ? { ...record, permissions } : record
}

function getChatView(store: Store, chat: ChatRecord, readerId: string): ChatRecord {
  const withheld = store.get('WITHHELD', getWithheldFilesId(chat._id, readerId))?.attachments
  return withheld ? { ...chat, attachments: [...chat.attachments, ...withheld] } : chat
}

function getUserView(store: Store, record: UserRecord, readerId: string): EntityRecord {
  const { profileVersion, ...user } = record
  if (user._id === readerId) return user as EntityRecord
  if (!areAcquainted(store, record, readerId)) {
    // Older than any profile, so that clients take that over as soon as they get it.
    const shown = nameplate.map((attribute) => [attribute, record[attribute]])
    return { ...Object.fromEntries(shown), version: 0 }
  }
  const isBlocked = hasBlocked(store, user._id, readerId)
  const shown = Object.entries(user)
    .filter(([attribute]) => isInProfile(attribute))
    .map(([name, value]) => [name, isBlocked && whereabouts.includes(name) ? null : value])
  return { ...Object.fromEntries(shown), version: profileVersion } as EntityRecord
}

/** The rights that travel with an entity; those in the parts of a document follow from its own. */
export function getPermissions(
  store: Store,
  type: EntityType,
  record: EntityRecord,
  readerId: string,
) {
  if (isDocumentType(type)) {
    const document = record as DocumentRecord
    return getPermissionMap(type, document, getRole(store, document, readerId) ?? 'READ_ONLY')
  }
  if (type !== 'TASK') return null
  const task = record as TaskRecord
  const board = store.get('PROJECT', task.projectId)
  if (board && getRole(store, board, readerId)) return null
  // Some see a task only because a branch of their mind map links to it.
  if (board || !isInvolved(task, readerId)) return getLinkedTaskPermissions()
  return getLooseTaskPermissions(task, readerId)
}

const isInvolved = ({ createdBy, assigned }: TaskRecord, userId: string) =>
  createdBy === userId ||
  assigned.some((each) => each.userId === userId || each.byUserId === userId)
