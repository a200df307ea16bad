import {
  address,
  flag,
  id,
  listOf,
  loose,
  name,
  number,
  optional,
  orNull,
  record,
  text,
  type ValueOf,
} from '../../../basics/kinds'
import { discussionNameData } from '../../../i18n/getDiscussionName'
import type { DateReminderAttributes } from '../../tasks/reminders/dateReminderAttributes'

/** Names that the server has made into markup. */
const markupNames = {
  addedByUserEntityXml: optional(text),
  addedByUserXml: optional(text),
  answererEntityXml: optional(text),
  blockedByUserEntityXml: optional(text),
  // Spelt so by the server.
  blockedUserEntiyXml: optional(text),
  documentEntityXml: optional(text),
  oldPaperEntityXml: optional(text),
  oldProjectBoardEntityXml: optional(text),
  oldProjectEntityXml: optional(text),
  oldUserGroupEntityXml: optional(text),
  paperEntityXml: optional(text),
  paperItemEntityXml: optional(text),
  presenterUserEntityXml: optional(text),
  projectBoardEntityXml: optional(text),
  projectBoardItemEntityXml: optional(text),
  projectEntityXml: optional(text),
  sourceUserEntityXml: optional(text),
  taskEntityXml: optional(text),
  userEntityXml: optional(text),
  userGroupEntityXml: optional(text),
}

/** The details of a notification; which ones it has depends on its type. */
export const notificationData = record({
  ...markupNames,
  /** Whether the text can be made here; else the stored one is shown. */
  i18nCompatible: optional(flag),
  /** What happened, where notifications of one type tell of several things. */
  type: optional(id),
  taskId: optional(id),
  taskName: optional(name),
  /** What happened to the task, oldest first. */
  taskFeedItems: optional(listOf(record({ taskFeedItemId: id }))),
  origin: optional(id),
  /** The reminder's own note. */
  notes: optional(orNull(text)),
  /** The date reminder that the notification comes from. */
  reminderData: optional(loose<Partial<DateReminderAttributes>>()),
  congratsUserIds: optional(listOf(id)),
  congratsUserNames: optional(listOf(name)),
  documentType: optional(id),
  projectId: optional(id),
  groupId: optional(id),
  paperId: optional(id),
  paperItemId: optional(id),
  projectBoardId: optional(id),
  projectBoardItemId: optional(id),
  /** On a branch or a whiteboard element. */
  commentId: optional(id),
  visibility: optional(id),
  permissionGroup: optional(id),
  discussionType: optional(id),
  discussionId: optional(id),
  discussionMessageId: optional(id),
  parentId: optional(orNull(id)),
  discussionNameData: optional(discussionNameData),
  oldDiscussionNameData: optional(discussionNameData),
  attachmentIds: optional(listOf(id)),
  replyDiscussionMessageId: optional(id),
  inviteResent: optional(flag),
  inviterUserId: optional(id),
  numberMessagesReceived: optional(number),
  numberTasksReceived: optional(number),
  expired: optional(flag),
  /** A page of the account site. */
  url: optional(address),
})

export type NotificationData = ValueOf<typeof notificationData>
