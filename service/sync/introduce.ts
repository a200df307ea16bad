import type { EntityType } from '../../src/entities/EntityTypes'
import { getReaders } from '../access/readers'
import { getRole } from '../access/roles'
import type { Context } from '../context'
import { findGroupPath } from '../entities/content'
import { getNamedUsers } from '../entities/namedUsers'
import type { DocumentRecord, DocumentType, EntityRecord, TaskRecord } from '../entities/records'
import { indexes } from '../store/indexes'
import { publish, service } from './publish'
import { publishNew } from './publishEntity'

/**
 * Gives readers the profiles of people whom an entity names and with whom they have had nothing to
 * do. It runs before the entity is stored, because from then on they count as acquainted.
 */
export function introducePeople(
  context: Context,
  type: EntityType,
  record: EntityRecord,
  readers: Set<string>,
): void {
  const { store } = context
  const userIds = type === 'USER' ? [record._id] : [...readers]
  for (const id of new Set(getNamedUsers(record))) {
    const person = store.get('USER', id)
    if (!person) continue
    const acquainted = getReaders(store, 'USER', person)
    const strangers = userIds.filter((each) => !acquainted.has(each))
    publishNew(context, 'USER', person, strangers, service())
  }
}

/** Who sees only assigned tasks of a board may lack the categories that a new one is in. */
export function introduceCategories(context: Context, task: TaskRecord): void {
  const board = context.store.get('PROJECT', task.projectId)
  if (!board) return
  const ids = task.assigned
    .map(({ userId }) => userId ?? '')
    .filter((id) => getRole(context.store, board, id) === 'ASSIGNED_TASKS')
  for (const group of ids.length > 0 ? findGroupPath(context.store, task.groupId) : []) {
    publishNew(context, 'GROUP', group, ids, service())
  }
}

/**
 * Brings users a document that they hold as yet without anything in it: its chat, then the call to
 * fetch the rest, in one piece however large it is.
 */
export function deliverContent(
  context: Context,
  type: DocumentType,
  document: DocumentRecord,
  userIds: string[],
): void {
  for (const chat of context.store.find(indexes.chatsOfDocument, document._id)) {
    publishNew(context, 'DISCUSSION', chat, userIds, service())
  }
  publish(context, userIds, service(), 'RELOAD_ENTITY', { type, id: document._id })
}
