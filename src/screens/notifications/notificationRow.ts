import type { ComponentType } from 'react'
import type { DiscussionMessageModel } from '../../models/chats/DiscussionMessageModel'
import type { NotificationModel } from '../../models/notifications/NotificationModel'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import type { Navigation } from '../../ui/kit/navigation'

export interface NotificationRowProps {
  notificationId: string
  /** Another content makes the card look its entities up again. */
  notificationData: NotificationModel['attributes']['data']
  navigation: Navigation
  onAddReactionPress: (entry: TaskFeedItemModel | DiscussionMessageModel) => void
  /** Asks for a board for the task that has arrived in the inbox; then `dismiss` is called. */
  setMoveTaskActiveNotification: (notification: NotificationModel, dismiss: () => void) => void
}

/** What draws notifications of this type. */
export function getNotificationRow(_type: string | null): ComponentType<NotificationRowProps> {
  return () => null
}
