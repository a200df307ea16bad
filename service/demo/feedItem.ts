import { getFeedItemId } from '../entities/ids'
import type { FeedPlace } from '../feed/addFeedItem'
import type { FeedEvent } from '../feed/FeedEvent'
import { getFeedText } from '../texts'
import { type Demo, demoId } from './Demo'

/** An entry of the history as the service writes it: what happened, when, and who did it. */
export function addFeedItem(
  demo: Demo,
  { taskId, projectId, groupId }: FeedPlace,
  [createdBy, createdAt]: [userId: string | undefined, time: string],
  event: FeedEvent,
): void {
  const person = demo.context.store.get('USER', createdBy)
  const data = { i18nCompatible: true, ...(taskId && { groupId }), ...event.data }
  const name = `feed ${taskId ?? projectId} ${event.type} ${createdAt} ${JSON.stringify(event.data)}`
  demo.add('TASK_FEED_ITEM', {
    _id: getFeedItemId(Date.parse(createdAt), demoId(name)),
    createdAt,
    createdBy,
    type: event.type,
    taskId,
    projectId: event.projectId ?? projectId,
    text: event.text ?? getFeedText(event.type, taskId, data),
    user: {
      _id: createdBy,
      fullname: person?.fullname,
      avatarUrl: person?.avatarUrl,
      avatarPalette: person?.avatarPalette,
    },
    data,
  })
}
