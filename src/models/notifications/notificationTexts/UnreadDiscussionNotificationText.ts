import type { TextOptions } from '../../sentences'
import { chatXml } from './chatXml'
import type { NotificationData } from './notificationData'

function getText({ data, t }: TextOptions<NotificationData>): string | false {
  const nameData = data?.discussionNameData
  if (!nameData) return false
  const chatName = chatXml(data, t)
  if (nameData.discussionName) return t('You have unread messages in {{chatName}}', { chatName })
  switch (nameData.discussionType) {
    case 'PROJECT':
    case 'PAPER':
    case 'PROJECT_BOARD':
      return t('You have unread messages in your discussion on {{projectName}}', {
        projectName: chatName,
      })
    case 'ONE_TO_ONE':
      return t('You have unread messages in your chat with {{userName}}', { userName: chatName })
    case 'MULTI_USER':
      return t('You have unread messages in the chat with {{userNames}}', { userNames: chatName })
    default:
      return false
  }
}

export const UnreadDiscussionNotificationText = { getText }
