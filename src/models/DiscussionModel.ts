import type { CommonAttributes } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import { emptyList, emptyMap } from '../entities/defaults'
import type { AttachmentRecord } from './attributeTypes'
import { enumeration } from './enumeration'

const Types = enumeration('PROJECT_BOARD', 'PROJECT', 'PAPER', 'ONE_TO_ONE', 'MULTI_USER')
const AttachmentTypes = enumeration('UPLOAD', 'DROPBOX', 'GOOGLE_DRIVE')

export type DiscussionMember = { userId: string; addedBy: string; addedAt: string }

export type DiscussionAttachment = AttachmentRecord & {
  mediumUrl?: string
  discussionMessageId?: string
}

export type DiscussionAttributes = CommonAttributes & {
  /** The document of a document's chat. */
  parentId: string | null
  type: keyof typeof Types | null
  lastDiscussionMessageCreatedAt: string | null
  /** By member: when the newest message that they have seen was created. */
  lastSeenDiscussionMessageCreatedAts: Record<string, string>
  name: string | null
  avatarUrl: string | null
  avatarPalette: string | null
  attachments: DiscussionAttachment[]
  /** Direct and group chats only; a document's chat has the members of the document. */
  members?: DiscussionMember[]
  createdBy?: string
}

/** A chat. */
export class DiscussionModel extends BaseModel<DiscussionAttributes> {
  static readonly Types = Types
  static readonly AttachmentTypes = AttachmentTypes

  static override readonly entityType = 'DISCUSSION'

  static override readonly defaultValues = {
    parentId: null,
    type: null,
    lastDiscussionMessageCreatedAt: null,
    lastSeenDiscussionMessageCreatedAts: emptyMap,
    name: null,
    avatarUrl: null,
    avatarPalette: null,
    attachments: emptyList,
  }

  /** How far back the messages have been fetched. Not the attribute of the same name. */
  lastDiscussionMessageCreatedAt: string | null = null
}
