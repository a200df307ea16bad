import { ServerTime } from '../../basics/serverTime'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { TaskModel } from './TaskModel'
import type { TaskAttributes } from './taskAttributes'
import { changeTask } from './taskBoard'

/** Assigns the task, whose assignees also follow it. False when the user had it already. */
export function addAssignee(
  task: TaskModel,
  entityManager: EntityManager,
  userId: string,
): boolean {
  if (task.isUserAssigned(userId)) return false
  const { user } = entityManager
  const assignment = { userId, byUserId: user?.id ?? '', addedAt: ServerTime.timestamp() }
  const patches = new PatchBuilder<TaskAttributes>().add('assigned', assignment, { userId })
  changeTask(task, patches, entityManager)
  user?.updateLocalContactLastInteractedValues(entityManager, [userId])
  if (!task.isUserFollowing(userId)) {
    // The server makes assignees followers by itself.
    const follower = new PatchBuilder<TaskAttributes>()
      .add('followers', { userId }, { userId })
      .getPatches()
    entityManager.updateEntity({ entity: task, patches: follower, sendToServer: false })
  }
  return true
}

export function removeAssignee(
  task: TaskModel,
  entityManager: EntityManager,
  userId: string,
): void {
  if (!task.isUserAssigned(userId)) return
  const patches = new PatchBuilder<TaskAttributes>().removeByObject('assigned', { userId })
  changeTask(task, patches, entityManager)
}
