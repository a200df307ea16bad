import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { listPositions } from '../../models/tasks/listPositions'
import type { TaskAttributes } from '../../models/tasks/taskAttributes'

interface Place {
  projectId: string
  groupId: string | null
}

/** Moves a task to the end of a board. False when it isn't there any more. */
export function moveInboxTask(
  entityManager: EntityManager,
  taskId: string | undefined,
  { projectId, groupId }: Place,
): boolean {
  const task = entityManager.getCollection('TASK').get(taskId)
  if (!task) return false
  const board = { projectId, ignoreTaskId: task.id, entityManager }
  const patches = new PatchBuilder<TaskAttributes>()
    .update('projectId', projectId)
    .update('position', null)
    .update('projectListPosition', listPositions.calculateNextTaskGroupListPosition(board))
    .update('urgencyListPosition', listPositions.calculateNextTaskUrgencyListPosition(board))
    .update('groupId', groupId)
  entityManager.updateEntity({ entity: task, patches: patches.getPatches() })
  return true
}
