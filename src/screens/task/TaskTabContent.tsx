import { type ComponentType, memo } from 'react'
import { TaskInfoScreen } from './info/TaskInfoScreen'
import { TaskAttachmentsScreen } from './TaskAttachmentsScreen'
import { TaskCommentsScreen } from './TaskCommentsScreen'
import { TaskNotesScreen } from './TaskNotesScreen'
import { TaskSubtasksScreen } from './TaskSubtasksScreen'
import type { TaskTabKey, TaskTabProps } from './taskTabs'

const views: Record<TaskTabKey, ComponentType<TaskTabProps>> = {
  INFO: TaskInfoScreen,
  NOTES: TaskNotesScreen,
  COMMENTS: TaskCommentsScreen,
  ATTACHMENTS: TaskAttachmentsScreen,
  LIST: TaskSubtasksScreen,
}

/** What one of the tabs shows. It follows the task by itself. */
export const TaskTabContent = memo(({ tab, ...props }: TaskTabProps & { tab: TaskTabKey }) => {
  const View = views[tab]
  return <View {...props} />
})
