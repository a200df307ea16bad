import type { TaskModel } from '../../models/tasks/TaskModel'
import type { TaskListItemOptions } from './TaskListItem'
import type { CategoryStyleOf } from './taskRowInputs'

export interface TaskRowProps extends TaskListItemOptions {
  task: TaskModel
  styleOf?: CategoryStyleOf
}

/** The row of a task, which follows it by itself: lists only say which tasks there are. */
export function TaskRow(_props: TaskRowProps) {
  return null
}
