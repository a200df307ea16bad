import type { ReactElement, Ref } from 'react'

export interface CommentListHandle {
  scrollToEnd(): void
}

export interface CommentListProps<Entry> {
  /** Newest first; it is drawn at the foot. */
  entries: readonly Entry[]
  renderEntry: (entry: Entry) => ReactElement
  ref?: Ref<CommentListHandle>
}
