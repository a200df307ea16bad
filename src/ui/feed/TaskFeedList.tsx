import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import type { Navigation } from '../kit/navigation'
import type { UploadManager } from '../upload/UploadManager'

export interface TaskFeedListProps {
  taskId: string
  taskFeedFilter?: 'comments' | 'all'
  /** The composer at the head of the list. */
  showCommentInput?: boolean
  uploadManager?: UploadManager | null
  navigation: Navigation
  onAddReactionPress: (taskFeedItem: TaskFeedItemModel) => void
}

/** The history of a task, or its comments alone, newest first. */
export function TaskFeedList(_: TaskFeedListProps) {
  return null
}
