import { i18n } from '../../../i18n/i18n'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { isDone } from '../../../models/tasks/taskCompletion'
import { announce } from '../../../ui/kit/screen/announce'

/** Tells screen readers when the user has just finished a task: what they pressed has gone. */
export function sayDone(task: TaskModel): void {
  if (isDone(task)) announce(i18n.t(task.isArchived() ? 'Task archived!' : 'Task completed!'))
}
