import type { FeedRowProps } from './feedRow'

/** An entry of a task's history: a sentence, who did it and when, and the reactions. */
export function TaskFeedItem(_: FeedRowProps) {
  return null
}
