import type { Context } from '../context'
import { describeCreator } from '../entities/creator'
import { newFeedItemId } from '../entities/ids'
import type { FeedItemRecord, TaskRecord, UserRecord } from '../entities/records'
import { fillBlanks } from '../entities/shapes'
import { createEntity } from '../sync/changes'
import { service } from '../sync/publish'
import { getFeedText } from '../texts'
import type { FeedEvent } from './FeedEvent'

/** What an entry of the history is about. */
export interface FeedPlace {
  taskId?: string
  projectId: string | null
  groupId?: string | null
}

export const getFeedPlace = ({ _id: taskId, projectId, groupId }: TaskRecord): FeedPlace => ({
  taskId,
  projectId,
  groupId,
})

export function createFeedItem(
  { clock }: Context,
  user: UserRecord,
  { taskId, projectId, groupId }: FeedPlace,
  event: FeedEvent,
): FeedItemRecord {
  const now = clock.now()
  const data = { i18nCompatible: true, ...(taskId && { groupId }), ...event.data }
  return fillBlanks<FeedItemRecord>('TASK_FEED_ITEM', {
    _id: newFeedItemId(now),
    version: 1,
    createdAt: new Date(now).toISOString(),
    createdBy: user._id,
    type: event.type,
    taskId,
    projectId: event.projectId ?? projectId,
    user: describeCreator(user),
    text: event.text ?? getFeedText(event.type, taskId, data),
    data,
  })
}

export function addFeedItem(
  context: Context,
  user: UserRecord,
  place: FeedPlace,
  event: FeedEvent,
): void {
  const item = createFeedItem(context, user, place, event)
  createEntity(context, 'TASK_FEED_ITEM', item, service())
}
