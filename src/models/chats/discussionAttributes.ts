import {
  address,
  id,
  listOf,
  mapOf,
  name,
  oneOf,
  optional,
  orNull,
  type RecordOf,
  record,
  stamp,
  text,
  time,
  type ValueOf,
} from '../../basics/kinds'
import { commonFields } from '../../entities/commonFields'
import { attachmentFields, author } from '../attributeTypes'
import { enumeration } from '../enumeration'

export const Types = enumeration('PROJECT_BOARD', 'PROJECT', 'PAPER', 'ONE_TO_ONE', 'MULTI_USER')

const member = record({
  /** Null for somebody invited by address who has no account yet. */
  userId: orNull(id),
  email: optional(name),
  fullname: optional(name),
  addedBy: author,
  addedAt: stamp,
})

export type DiscussionMember = ValueOf<typeof member>

const discussionAttachment = record({
  ...attachmentFields,
  mediumUrl: optional(address),
  discussionMessageId: optional(id),
})

export type DiscussionAttachment = ValueOf<typeof discussionAttachment>

export const discussionFields = {
  ...commonFields,
  /** The document of a document's chat. */
  parentId: orNull(id),
  type: orNull(oneOf(Types)),
  lastDiscussionMessageCreatedAt: orNull(time),
  /** By member: when the newest message that they have seen was created. */
  lastSeenDiscussionMessageCreatedAts: mapOf(time),
  name: orNull(name),
  avatarUrl: orNull(address),
  avatarPalette: orNull(text),
  attachments: listOf(discussionAttachment),
  /** Direct and group chats only; a document's chat has the members of the document. */
  members: optional(listOf(member)),
  createdBy: optional(id),
}

export type DiscussionAttributes = RecordOf<typeof discussionFields>
