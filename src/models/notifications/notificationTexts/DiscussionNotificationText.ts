import { createTextBuilder } from '../../sentences'
import { chatXml } from './chatXml'
import type { NotificationData } from './notificationData'

/** What happened to a chat. */
export const DiscussionNotificationText = createTextBuilder<NotificationData>({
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
})
