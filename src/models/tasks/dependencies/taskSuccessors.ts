import type { EntityManager } from '../../../entities/EntityManager'
import type { TaskModel } from '../TaskModel'

/** Whether another task may wait for this one: not twice, and never in a circle. */
export function canAddTaskAsSuccessor(
  task: TaskModel,
  successorTaskId: string | null | undefined,
  entityManager: EntityManager,
): boolean {
  if (!successorTaskId) return false
  const dependencies = entityManager.getCollection('DEPENDENCY')
  const successors = dependencies.filterByPredecessorTaskId(task.id)
  if (successors.some((each) => each.get('successorTaskId') === successorTaskId)) return false
  const projectId = task.get('projectId')
  const added = { predecessorTaskId: task.id, successorTaskId, projectId }
  return !dependencies.checkCreatingCyclicDependency(added)
}
