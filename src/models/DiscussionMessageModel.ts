import type { CommonAttributes } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import { emptyList } from '../entities/defaults'
import type { ReactionRecord } from './attributeTypes'
import { enumeration } from './enumeration'

const Types = enumeration('USER', 'NOTICE')

export type DiscussionMessageAttributes = CommonAttributes & {
  /** Entity markup. */
  text: string | null
  discussionId: string | null
  notifiedUsers: { userId: string }[]
  reactions: ReactionRecord[]
  type?: keyof typeof Types
  createdBy?: string
  cleanText?: string
  data?: Record<string, unknown>
}

/** A message in a chat, or a notice that the server adds to it. */
export class DiscussionMessageModel extends BaseModel<DiscussionMessageAttributes> {
  static readonly Types = Types

  static override readonly entityType = 'DISCUSSION_MESSAGE'

  static override readonly defaultValues = {
    text: null,
    discussionId: null,
    notifiedUsers: emptyList,
    reactions: emptyList,
  }
}
