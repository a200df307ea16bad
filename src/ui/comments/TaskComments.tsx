import type { Ref } from 'react'
import type { CommentRecord } from '../../models/attributeTypes'
import type { GroupStyle } from '../../models/boards/GroupModel'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { Navigation } from '../kit/navigation'
import type { UploadManager } from '../upload/UploadManager'

/** What its owner can ask of the composer. */
export interface TaskCommentsHandle {
  /** Begins an answer to this user, and takes the focus. */
  replyComment(userId: string): void
}

export interface TaskCommentsProps {
  task: TaskModel
  project?: ProjectModel | null
  themeStyle: GroupStyle
  /** Told after the comment has been written to the task. */
  onAddComment?: (comment: CommentRecord) => void
  /** Without one no files can be attached. */
  uploadManager?: UploadManager | null
  navigation?: Navigation
  /** The small composer under a comment. */
  replyComment?: boolean
  autofocus?: boolean
  ref?: Ref<TaskCommentsHandle>
}

/** Where a comment on a task is written. */
export function TaskComments(_: TaskCommentsProps) {
  return null
}
