import type { GroupStyle } from '../../models/boards/GroupModel'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'

export interface TaskCongratsButtonProps {
  task: TaskModel
  project?: ProjectModel | null
  themeStyle: GroupStyle
  /** Names those who have said congrats. */
  showCongratulators?: boolean
}

/** Lets the user congratulate those who have completed a task. */
export function TaskCongratsButton(_: TaskCongratsButtonProps) {
  return null
}
