import type { EntityManager } from '../../../entities/EntityManager'
import type { TaskModel } from '../../../models/tasks/TaskModel'

/** Takes the task up, with a first or a last bit of it open, or puts it back to its beginning. */
export function toggleStarted(task: TaskModel, entityManager: EntityManager): void {
  const percent = task.get('percentComplete')
  if (percent === 0) task.updatePercentComplete(entityManager, 5)
  else if (percent === 100) task.updatePercentComplete(entityManager, 95)
  else task.updateStatus(entityManager, task.isInProgress() ? 'NOT_STARTED' : 'IN_PROGRESS')
}
