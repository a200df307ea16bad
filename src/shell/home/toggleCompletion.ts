import { isDone, updateDone } from '../../models/tasks/taskCompletion'
import { mayEditTask, type Surroundings } from '../../ui/base/taskRights'

/** Completes the task or reopens it at once, if the user may. */
export function toggleCompletion(taskId: string, surroundings: Surroundings): void {
  const task = surroundings.entityManager.getCollection('TASK').get(taskId)
  if (!task || !mayEditTask(task, 'update/status', surroundings)) return
  updateDone(task, surroundings.entityManager, !isDone(task))
}
