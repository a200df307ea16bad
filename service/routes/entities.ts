import type { EntityType } from '../../src/entities/EntityTypes'
import type { Context } from '../context'
import { segments } from '../entities/catalogue'
import {
  addChat,
  addContent,
  addNotifications,
  addOwnRecords,
  addTasks,
  findGroupPath,
} from '../entities/content'
import { Payload } from '../entities/Payload'
import {
  type ChatMessageRecord,
  type ChatRecord,
  type DocumentRecord,
  type EntityRecord,
  isDocumentType,
  type NotificationRecord,
  type TaskRecord,
} from '../entities/records'
import { notFound, ok } from '../http/answers'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { findReadable, isGone } from '../sync/read'

/** One entity with everything a client needs beside it. All lists go under their plural keys. */
function getEntity(context: Context, type: EntityType, id: string, userId: string) {
  const { store } = context
  const record: EntityRecord = findReadable(context, type, id, userId)
  if (isGone(store, type, record)) throw notFound()
  const payload = new Payload(store, userId)
  if (isDocumentType(type)) addContent(payload, store, type, record as DocumentRecord, userId)
  if (type === 'TASK') addTasks(payload, store, userId, [record as TaskRecord])
  // Whoever comes back to a board finds their reminders on it.
  if (type === 'TASK' || isDocumentType(type)) {
    addOwnRecords(payload, store, userId, (taskId) => payload.has('TASK', taskId))
  }
  if (type === 'GROUP') payload.add('GROUP', findGroupPath(store, id, record.projectId as string))
  if (type === 'DISCUSSION') addChat(payload, store, record as ChatRecord, userId)
  if (type === 'DISCUSSION_MESSAGE') {
    const chat = store.get('DISCUSSION', record.discussionId as string)
    if (chat) addChat(payload, store, chat, userId, record as ChatMessageRecord)
  }
  if (type === 'NOTIFICATION') {
    addNotifications(payload, store, userId, [record as NotificationRecord])
  }
  return payload.add(type, [record]).toBody()
}

export const entityRoutes = Object.entries(segments).map(([type, segment]) =>
  route(
    'GET',
    `/api/v2/${segment}/:id`,
    signedIn((call, context, { _id }) =>
      ok(getEntity(context, type as EntityType, call.parameters.id ?? '', _id)),
    ),
  ),
)
