import type { ComponentType } from 'react'
import type { DiscussionMessageModel } from '../../models/chats/DiscussionMessageModel'
import type { NotificationModel } from '../../models/notifications/NotificationModel'
import type { TaskFeedItemModel } from '../../models/tasks/history/TaskFeedItemModel'
import type { Navigation } from '../../ui/kit/screen/navigation'
import { MentionNotification } from './MentionNotification'
import { PlainNotification } from './PlainNotification'
import { TaskNotification } from './TaskNotification'

export interface NotificationRowProps {
  notificationId: string
  /** Another content makes the card look its entities up again. */
  notificationData: NotificationModel['attributes']['data']
  navigation: Navigation
  /**
   * Lists what has arrived about it since its card was drawn; false where nothing has. Only among the new ones, which
   * can be dismissed.
   */
  showNews?: (notificationId: string) => boolean
  onAddReactionPress: (entry: TaskFeedItemModel | DiscussionMessageModel) => void
  /** Asks for a board for the task that has arrived in the inbox; then `dismiss` is called. */
  setMoveTaskActiveNotification: (notification: NotificationModel, dismiss: () => void) => void
}

const rows = new Map<string | null, ComponentType<NotificationRowProps>>([
  ['TASK', TaskNotification],
  ['MENTION', TaskNotification],
  ['DISCUSSION_MENTION', MentionNotification],
  ['PAPER_ITEM_MENTION', MentionNotification],
  ['PROJECT_BOARD_ITEM_MENTION', MentionNotification],
])

/** What draws notifications of this type. */
export function getNotificationRow(type: string | null): ComponentType<NotificationRowProps> {
  return rows.get(type) ?? PlainNotification
}
