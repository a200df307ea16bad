import { memo } from 'react'
import { FeedItem } from './FeedItem'
import type { FeedRowProps } from './feedRow'

/** An entry of a task's history: a sentence, who did it and when, and the reactions. */
export const TaskFeedItem = memo<FeedRowProps>(FeedItem)
