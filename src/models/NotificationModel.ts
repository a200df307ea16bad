import type { CommonAttributes } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import { emptyMap } from '../entities/defaults'
import { enumeration } from './enumeration'

const Types = enumeration(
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
const OriginTypes = enumeration('EMAIL', 'EVERNOTE', 'GMAIL_GADGET', 'VINDREL', 'OUTLOOK')

export type NotificationAttributes = CommonAttributes & {
  type: keyof typeof Types | null
  dismissed: boolean
  userId: string | null
  /** The server's own sentence, in entity markup. */
  text: string
  timestamp: string | null
  /** The details of the kind; which ones depends on the type. */
  data: Record<string, unknown>
}

export class NotificationModel extends BaseModel<NotificationAttributes> {
  static readonly Types = Types
  static readonly OriginTypes = OriginTypes
  static readonly State = enumeration('NEW', 'DISMISSED')

  static override readonly entityType = 'NOTIFICATION'

  static override readonly defaultValues = {
    type: null,
    dismissed: false,
    userId: null,
    text: '',
    timestamp: null,
    data: emptyMap,
  }

  isDismissed(): boolean {
    return this.get('dismissed')
  }

  isTypeTask(): boolean {
    return this.get('type') === Types.TASK
  }
}
