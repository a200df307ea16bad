import type { TaskModel } from '../../models/tasks/TaskModel'
import { mayEditTask, type Surroundings } from '../../ui/base/taskRights'

/** Completes the task, or archives it at once where the user wants that; a completed one reopens. */
export function toggleCompletion(task: TaskModel, surroundings: Surroundings): void {
  if (!mayEditTask(task, 'update/status', surroundings)) return
  const { entityManager } = surroundings
  const done = entityManager.user?.getSetting('autoArchiveTasks') ? 'ARCHIVED' : 'COMPLETED'
  task.updateStatus(entityManager, task.isCompleted() ? 'NOT_STARTED' : done)
}
