import type { StyleProp, ViewStyle } from 'react-native'
import type { TaskFeedItemModel } from '../../models/tasks/history/TaskFeedItemModel'
import { useEntityValue } from '../base/useEntityValue'
import { AuthorLine } from './AuthorLine'
import { useFeedAuthor } from './useFeedAuthor'

interface FeedDetailsProps {
  taskFeedItem: TaskFeedItemModel
  style?: StyleProp<ViewStyle>
  /** Without it, there is no button for reactions. */
  onAddReactionPress?: (taskFeedItem: TaskFeedItemModel) => void
}

/** The line below an entry: who did it and when, and the way to react. */
export function FeedDetails({ taskFeedItem, style, onAddReactionPress }: FeedDetailsProps) {
  const author = useFeedAuthor(taskFeedItem)
  const name = useEntityValue(author, 'change:fullname', () => author.getDisplayName())
  return (
    <AuthorLine
      name={name}
      time={taskFeedItem.get('createdAt')}
      style={style}
      onAddReactionPress={onAddReactionPress && (() => onAddReactionPress(taskFeedItem))}
    />
  )
}
