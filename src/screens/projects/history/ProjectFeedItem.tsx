import { memo } from 'react'
import { FeedItem } from '../../../ui/feed/FeedItem'
import type { FeedRowProps } from '../../../ui/feed/feedRow'

/** Something that happened to the board itself. */
export const ProjectFeedItem = memo<FeedRowProps>(FeedItem)
