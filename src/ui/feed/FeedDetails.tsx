import type { StyleProp, ViewStyle } from 'react-native'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import { useEntityManager } from '../base/useEntityManager'
import { AuthorLine } from './AuthorLine'
import { getUserDetails } from './feedAuthor'

interface FeedDetailsProps {
  taskFeedItem: TaskFeedItemModel
  style?: StyleProp<ViewStyle>
  /** Without it, there is no button for reactions. */
  onAddReactionPress?: (taskFeedItem: TaskFeedItemModel) => void
}

/** The line below an entry: who did it and when, and the way to react. */
export function FeedDetails({ taskFeedItem, style, onAddReactionPress }: FeedDetailsProps) {
  const author = getUserDetails(taskFeedItem, useEntityManager())
  return (
    <AuthorLine
      name={author.getDisplayName()}
      time={taskFeedItem.get('createdAt')}
      style={style}
      onAddReactionPress={onAddReactionPress && (() => onAddReactionPress(taskFeedItem))}
    />
  )
}
