/*
 * Tells who mentioned the user and where, with a separate function for each type of notification.
 * The names come from the data as markup, except for the chat's, which chatXml makes. Where a
 * detail is optional, its presence decides between two texts.
 */
import type { Sentences } from '../../sentences'
import { chatXml } from './chatXml'
import type { NotificationData } from './notificationData'

export const mentionSentences: Sentences<NotificationData> = {
  MENTION: ({ userEntityXml: userName, taskEntityXml: taskName }, t) =>
    t('{{userName}} mentioned you on {{taskName}}.', { userName, taskName }),
  DISCUSSION_MENTION: (data, t) =>
    t('{{userName}} mentioned you in {{chatName}}.', {
      userName: data.userEntityXml,
      chatName: chatXml(data, t),
    }),
  // With the id of a reply the pulse is told as the answerer's; without it, as that of the user
  // who wrote the mention.
  PULSE_MENTION: ({ userEntityXml: userName, answererEntityXml, replyDiscussionMessageId }, t) =>
    replyDiscussionMessageId
      ? t('{{userName}} mentioned you in a pulse for {{answererName}}', {
          userName,
          answererName: answererEntityXml,
        })
      : t('{{userName}} mentioned you in their pulse', { userName }),
  // The one who mentions is in addedByUserXml here, not in userEntityXml as in the entries above.
  PAPER_ITEM_MENTION: (data, t) => {
    const { addedByUserXml: userName, paperItemEntityXml: branchName } = data
    const { paperEntityXml: mindMapName } = data
    return mindMapName
      ? t('{{userName}} mentioned you in {{mindMapName}} on {{branchName}}', {
          userName,
          mindMapName,
          branchName,
        })
      : t('{{userName}} mentioned you on Mind Map branch {{branchName}}', { userName, branchName })
  },
  // Without the whiteboard's name, the text says in words what kind of element it is.
  PROJECT_BOARD_ITEM_MENTION: (data, t) => {
    const { addedByUserXml: userName, projectBoardItemEntityXml: whiteboardElementName } = data
    const { projectBoardEntityXml: whiteboardName } = data
    return whiteboardName
      ? t('{{userName}} mentioned you in {{whiteboardName}} on {{whiteboardElementName}}', {
          userName,
          whiteboardName,
          whiteboardElementName,
        })
      : t('{{userName}} mentioned you on whiteboard element {{whiteboardElementName}}', {
          userName,
          whiteboardElementName,
        })
  },
}
