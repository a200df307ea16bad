import { TaskFeedList } from '../../ui/feed/TaskFeedList'
import type { TaskTabProps } from './taskTabs'

/** What is said about a task, with a place to write. */
export const TaskCommentsScreen = ({ taskId, navigation, screenProps }: TaskTabProps) => (
  <TaskFeedList
    taskId={taskId}
    showCommentInput
    uploadManager={screenProps.uploadManager}
    navigation={navigation}
  />
)
