import { useReactionPicker } from '../../ui/emoji/useReactionPicker'
import { TaskFeedList } from '../../ui/feed/TaskFeedList'
import type { TaskTabProps } from './taskTabs'

/** What is said about a task, with a place to write. */
export function TaskCommentsScreen({ taskId, navigation, screenProps }: TaskTabProps) {
  const { onAddReactionPress, reactionPicker } = useReactionPicker()
  return (
    <>
      <TaskFeedList
        taskId={taskId}
        showCommentInput
        uploadManager={screenProps.uploadManager}
        navigation={navigation}
        onAddReactionPress={onAddReactionPress}
      />
      {reactionPicker}
    </>
  )
}
