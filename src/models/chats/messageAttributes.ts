import {
  address,
  flag,
  id,
  listOf,
  openChoice,
  optional,
  orNull,
  type RecordOf,
  record,
  text,
  type ValueOf,
  word,
} from '../../basics/kinds'
import { commonFields } from '../../entities/commonFields'
import { discussionNameData } from '../../i18n/getDiscussionName'
import { person, reaction } from '../attributeTypes'
import { enumeration } from '../enumeration'

export const Types = enumeration('USER', 'NOTICE')

const noticeData = record({
  /** Whether the text can be made here; else the stored one is shown. */
  i18nCompatible: optional(flag),
  type: optional(word),
  sourceUserEntityXml: optional(text),
  discussionNameData: optional(discussionNameData),
  oldDiscussionNameData: optional(discussionNameData),
  avatarUrl: optional(orNull(address)),
  attachmentIds: optional(listOf(id)),
  /** Spelt so by the server. */
  userEntites: optional(listOf(text)),
})

/** What the server tells of an event in a chat. The names in it are markup already. */
export type DiscussionNoticeData = ValueOf<typeof noticeData>

export const messageFields = {
  ...commonFields,
  /** Entity markup. */
  text: orNull(text),
  discussionId: orNull(id),
  notifiedUsers: listOf(person),
  reactions: listOf(reaction),
  type: optional(openChoice(Types)),
  createdBy: optional(id),
  cleanText: optional(text),
  /** A user's message has only the ids of its attachments. */
  data: optional(orNull(noticeData)),
}

export type DiscussionMessageAttributes = RecordOf<typeof messageFields>
