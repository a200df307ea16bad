import type { DiscussionNameData } from '../../../i18n/getDiscussionName'
import type { DateReminderAttributes } from '../../tasks/DateReminderModel'

/** Names that the server has made into markup. */
type MarkupName =
  | 'addedByUserEntityXml'
  | 'addedByUserXml'
  | 'answererEntityXml'
  | 'blockedByUserEntityXml'
  // Spelt so by the server.
  | 'blockedUserEntiyXml'
  | 'documentEntityXml'
  | 'oldPaperEntityXml'
  | 'oldProjectBoardEntityXml'
  | 'oldProjectEntityXml'
  | 'oldUserGroupEntityXml'
  | 'paperEntityXml'
  | 'paperItemEntityXml'
  | 'presenterUserEntityXml'
  | 'projectBoardEntityXml'
  | 'projectBoardItemEntityXml'
  | 'projectEntityXml'
  | 'sourceUserEntityXml'
  | 'taskEntityXml'
  | 'userEntityXml'
  | 'userGroupEntityXml'

/** The details of a notification; which ones it has depends on its type. */
export type NotificationData = { [Name in MarkupName]?: string } & {
  /** Whether the text can be made here; else the stored one is shown. */
  i18nCompatible?: boolean
  /** What happened, where notifications of one type tell of several things. */
  type?: string
  taskId?: string
  taskName?: string
  /** What happened to the task, oldest first. */
  taskFeedItems?: readonly { taskFeedItemId: string }[]
  origin?: string
  /** The reminder's own note. */
  notes?: string | null
  /** The date reminder that the notification comes from. */
  reminderData?: Partial<DateReminderAttributes>
  congratsUserIds?: readonly string[]
  congratsUserNames?: readonly string[]
  documentType?: string
  projectId?: string
  groupId?: string
  paperId?: string
  paperItemId?: string
  projectBoardId?: string
  projectBoardItemId?: string
  /** On a branch or a whiteboard element. */
  commentId?: string
  visibility?: string
  permissionGroup?: string
  discussionType?: string
  discussionId?: string
  discussionMessageId?: string
  parentId?: string | null
  discussionNameData?: DiscussionNameData
  oldDiscussionNameData?: DiscussionNameData
  attachmentIds?: readonly string[]
  replyDiscussionMessageId?: string
  inviteResent?: boolean
  inviterUserId?: string
  numberMessagesReceived?: number
  numberTasksReceived?: number
  expired?: boolean
  /** A page of the account site. */
  url?: string
}
