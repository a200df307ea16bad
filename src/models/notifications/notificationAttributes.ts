import { flag, id, openChoice, orNull, type RecordOf, text, time } from '../../basics/kinds'
import { commonFields } from '../../entities/commonFields'
import { enumeration } from '../enumeration'
import { notificationData } from './notificationTexts/notificationData'

export const Types = enumeration(
  'TASK',
  'PROJECT',
  'PAPER',
  'PAPER_ITEM',
  'REMINDER',
  'MESSAGE',
  'EVERNOTE_REAUTH',
  'INBOX_TASK',
  'DISCUSSION',
  'UNREAD_DISCUSSION',
  'MENTION',
  'DISCUSSION_MENTION',
  'PAPER_ITEM_MENTION',
  'PROJECT_TRANSFER_CREATED',
  'PROJECT_TRANSFER_ACCEPTED',
  'PROJECT_TRANSFER_REJECTED',
  'PROJECT_TRANSFER_CANCELED',
  'DOCUMENT_TRANSFER_CREATED',
  'DOCUMENT_TRANSFER_ACCEPTED',
  'DOCUMENT_TRANSFER_REJECTED',
  'DOCUMENT_TRANSFER_CANCELED',
  'VELTA_TEAM_INVITE_CREATED',
  'VELTA_TEAM_INVITE_ACCEPTED',
  'VELTA_TEAM_INVITE_REJECTED',
  'VELTA_TEAM_INVITE_REVOKED',
  'REMOVED_FROM_VELTA_TEAM',
  'LEFT_VELTA_TEAM',
  'SIGNUP_VIA_INVITE',
  'CONTACT_INVITE',
  'CONTACT_BLOCKED',
  'TASK_CONGRATS',
  'USER_GROUP',
  'PULSE_MENTION',
  'PULSE',
  'PROJECT_BOARD',
  'PROJECT_BOARD_ITEM_MENTION',
  'DEPENDANT_TASKS',
)

export const notificationFields = {
  ...commonFields,
  type: orNull(openChoice(Types)),
  dismissed: flag,
  userId: orNull(id),
  /** The server's own sentence, in entity markup. */
  text,
  timestamp: orNull(time),
  data: notificationData,
}

export type NotificationAttributes = RecordOf<typeof notificationFields>
