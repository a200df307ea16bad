import type { FeedRowProps } from './feedRow'

/** A comment in a task's history. */
export function TaskFeedItemUpdateCommentsAdd(_: FeedRowProps) {
  return null
}
