import type { NotificationModel } from '../../models/notifications/NotificationModel'
import type { NotificationLook } from './notificationLooks'
import type { NotificationRowProps } from './notificationRow'
import type { NotificationContent } from './useNotificationContent'

/** What the parts of a notification's card are drawn from. */
export interface CardProps
  extends Pick<
    NotificationRowProps,
    'navigation' | 'showNews' | 'onAddReactionPress' | 'setMoveTaskActiveNotification'
  > {
  notification: NotificationModel
  content: NotificationContent
  look: NotificationLook
  /** Of its title, its links and its cross: that of its type, or of the task's category. */
  color: string
}
