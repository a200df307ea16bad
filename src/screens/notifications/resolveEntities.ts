import type { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import type { ModelOf } from '../../models/collections'
import type { NotificationData } from '../../models/notifications/notificationTexts/notificationData'

/** What a notification tells of, as far as the device holds it. */
export type NotificationEntities = ReturnType<typeof resolveEntities>

/** Looks up what the details of a notification name. Where they name a task, its place is the task's. */
export function resolveEntities(data: NotificationData, entityManager: EntityManager) {
  const find = <Type extends EntityType>(type: Type, id: string | null | undefined) =>
    (entityManager.getCollection(type).get(id) as ModelOf<Type> | undefined) ?? null

  const task = find('TASK', data.taskId)
  const place = data.taskId ? task?.attributes : data
  const group = find('GROUP', place?.groupId)
  const paperItem = find('PAPER_ITEM', data.paperItemId)
  const item = find('PROJECT_BOARD_ITEM', data.projectBoardItemId)
  const message = find('DISCUSSION_MESSAGE', data.discussionMessageId)
  return {
    task,
    group,
    project: find('PROJECT', place?.projectId ?? group?.get('projectId')),
    paperItem,
    paper: find('PAPER', data.paperItemId ? paperItem?.get('paperId') : data.paperId),
    projectBoardItem: item,
    projectBoard: find(
      'PROJECT_BOARD',
      data.projectBoardItemId ? item?.get('projectBoardId') : data.projectBoardId,
    ),
    discussionMessage: message,
    discussion: find('DISCUSSION', data.discussionId ?? message?.get('discussionId')),
    /** Newest first. */
    taskFeedItems: (data.taskFeedItems ?? [])
      .flatMap(({ taskFeedItemId }) => find('TASK_FEED_ITEM', taskFeedItemId) ?? [])
      .reverse(),
  }
}
