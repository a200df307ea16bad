import { EventBus } from '../../../basics/eventBus'
import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import type { TaskAttributes } from '../../../models/tasks/taskAttributes'

/** Lets confetti fall for whoever did the task, once, after somebody has congratulated them. */
export function celebrate(task: TaskModel, entityManager: EntityManager): void {
  const userId = entityManager.user?.id ?? ''
  const isDue =
    task.isCompleted() &&
    task.get('congrats').length > 0 &&
    task.getCompleterIds().includes(userId) &&
    task.get('congratsSeen')[userId] !== true
  if (!isDue) return
  const patches = new PatchBuilder<TaskAttributes>()
    .updateByKey('congratsSeen', userId, null, true)
    .getPatches()
  entityManager.updateEntity({ entity: task, patches })
  EventBus.trigger('confetti:start')
}
