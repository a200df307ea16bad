import { getDiscussionEntityXml } from '../../../i18n/entityXml'
import { getDiscussionName } from '../../../i18n/getDiscussionName'
import type { Translate } from '../../../i18n/lookup'
import { byEvent, type Sentences } from '../../sentences'
import type { NotificationData } from './notificationData'

export const chatSentences: Sentences<NotificationData> = {
  DISCUSSION: byEvent({
    CREATED: (data, t) =>
      t('{{userName}} added you to chat {{chatName}}.', {
        userName: data.sourceUserEntityXml,
        chatName: chatXml(data, t),
      }),
    ATTACHMENT_ADDED: (data, t) =>
      t('{{userName}} uploaded {{count}} attachment to {{chatName}}.', {
        userName: data.sourceUserEntityXml,
        count: data.attachmentIds?.length ?? 0,
        chatName: chatXml(data, t),
      }),
    MEMBER_REMOVED: (data, t) =>
      t('{{userName}} removed you from {{chatName}}.', {
        userName: data.sourceUserEntityXml,
        chatName: chatXml(data, t),
      }),
    MEMBER_ADDED: (data, t) =>
      t('{{userName}} added you to {{chatName}}.', {
        userName: data.addedByUserEntityXml,
        chatName: chatXml(data, t),
      }),
    // Both names stay as they were then, whatever the chat is called by now.
    NAME_UPDATED: (data, t) =>
      t('{{userName}} changed name of chat {{oldChatName}} to {{chatName}}.', {
        userName: data.sourceUserEntityXml,
        oldChatName: chatXml(data, t, {
          nameData: data.oldDiscussionNameData ?? {},
          dynamicContent: false,
        }),
        chatName: chatXml(data, t, { dynamicContent: false }),
      }),
  }),
  UNREAD_DISCUSSION: (data, t) => {
    const { discussionName, discussionType } = data.discussionNameData ?? {}
    const chatName = chatXml(data, t)
    if (discussionName) return t('You have unread messages in {{chatName}}', { chatName })
    switch (discussionType) {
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
  },
  DISCUSSION_MENTION: (data, t) =>
    t('{{userName}} mentioned you in {{chatName}}.', {
      userName: data.userEntityXml,
      chatName: chatXml(data, t),
    }),
}

type NameOptions = {
  nameData?: NotificationData['discussionNameData']
  dynamicContent?: boolean
}

/** Names the chat that a notification is about, as markup. */
function chatXml(data: NotificationData, t: Translate, options: NameOptions = {}): string {
  const { nameData = data.discussionNameData, dynamicContent } = options
  return getDiscussionEntityXml({
    discussionName: getDiscussionName(nameData, t),
    data,
    dynamicContent,
  })
}
