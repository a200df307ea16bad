import { createTextBuilder } from '../../sentences'
import type { NotificationData } from './notificationData'

export const PulseNotificationText = createTextBuilder<NotificationData>({
  COMMENT_ADDED: ({ userEntityXml: userName }, t) =>
    t('{{userName}} commented on your pulse.', { userName }),
})
