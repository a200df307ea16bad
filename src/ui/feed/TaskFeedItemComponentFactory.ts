import type { ComponentType } from 'react'
import type { FeedRowProps } from './feedRow'
import { TaskFeedItem } from './TaskFeedItem'
import { TaskFeedItemUpdateCommentsAdd } from './TaskFeedItemUpdateCommentsAdd'

const rows: Readonly<Record<string, ComponentType<FeedRowProps>>> = {
  UPDATE_COMMENTS_ADD: TaskFeedItemUpdateCommentsAdd,
}

/** Knows what draws each kind of entry in a task's history. */
export const TaskFeedItemComponentFactory = {
  getByType(type: string | null | undefined): ComponentType<FeedRowProps> {
    return type && Object.hasOwn(rows, type) ? (rows[type] ?? TaskFeedItem) : TaskFeedItem
  },
}
