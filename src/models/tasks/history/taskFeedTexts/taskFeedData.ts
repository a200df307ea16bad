import type { TextOptions } from '../../../sentences'

/** What the server tells of a change; more than this depends on the type. */
export type TaskFeedData = {
  /** Whether the sentence can be made here. */
  i18nCompatible?: boolean
  value?: unknown
  oldValue?: unknown
  /** The category that the task was in. */
  groupId?: string | null
  /** Whether a comment came with files. */
  hasAttachment?: boolean
}

export type FeedItem = TextOptions<TaskFeedData> & { type: string | null | undefined }

export type Change<Value> = { value: Value; oldValue: Value }

/** Names and dates that the server has made into markup. */
export type Markup<Name extends string> = { [Each in Name]?: string | null }
