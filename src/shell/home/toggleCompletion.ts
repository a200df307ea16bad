import type { TaskModel } from '../../models/tasks/TaskModel'
import { isDone, updateDone } from '../../models/tasks/taskCompletion'
import { mayEditTask, type Surroundings } from '../../ui/rights/taskRights'

/**
 * Completes the task or reopens it at once, if the user may. At a start its row can be older than the task
 * (`plannerAtLeaving`): what somebody has done meanwhile isn't undone.
 */
export function toggleCompletion(shown: TaskModel, surroundings: Surroundings): void {
  const task = surroundings.entityManager.getCollection('TASK').get(shown.id)
  if (!task || isDone(task) !== isDone(shown)) return
  if (mayEditTask(task, 'update/status', surroundings)) {
    updateDone(task, !isDone(task), surroundings.entityManager)
  }
}
