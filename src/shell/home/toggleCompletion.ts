import type { TaskModel } from '../../models/tasks/TaskModel'
import { isDone, updateDone } from '../../models/tasks/taskCompletion'
import { mayEditTask, type Surroundings } from '../../ui/base/taskRights'

/** Completes the task or reopens it at once, if the user may. */
export function toggleCompletion(task: TaskModel, surroundings: Surroundings): void {
  if (!mayEditTask(task, 'update/status', surroundings)) return
  updateDone(task, surroundings.entityManager, !isDone(task))
}
