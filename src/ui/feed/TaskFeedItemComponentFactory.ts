import type { ComponentType } from 'react'
import type { FeedRowProps } from './feedRow'
import { TaskFeedItem } from './TaskFeedItem'
import { TaskFeedItemUpdateCommentsAdd } from './TaskFeedItemUpdateCommentsAdd'
import { TaskFeedItemUpdateCoverImage } from './TaskFeedItemUpdateCoverImage'
import { TaskFeedItemUpdateStatus } from './TaskFeedItemUpdateStatus'

/** The kinds of entries that show more than their sentence. */
const rows = new Map<string | null | undefined, ComponentType<FeedRowProps>>([
  ['UPDATE_COMMENTS_ADD', TaskFeedItemUpdateCommentsAdd],
  ['UPDATE_COVER_IMAGE', TaskFeedItemUpdateCoverImage],
  ['UPDATE_STATUS', TaskFeedItemUpdateStatus],
])

/** Knows what draws each kind of entry in a task's history. */
export const TaskFeedItemComponentFactory = {
  getByType(type: string | null | undefined): ComponentType<FeedRowProps> {
    return rows.get(type) ?? TaskFeedItem
  },
}
