import { useMemo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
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
  const entityManager = useEntityManager()
  const author = useMemo(
    () => getUserDetails(taskFeedItem, entityManager),
    [taskFeedItem, entityManager],
  )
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
