import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import type { ProjectModel } from '../boards/ProjectModel'
import type { TaskModel } from './TaskModel'
import type { TaskAttributes } from './taskAttributes'

export const getBoard = (task: TaskModel, entityManager: EntityManager): ProjectModel | undefined =>
  entityManager.getCollection('PROJECT').get(task.get('projectId'))

/** Marks the task's board, when it has one, as changed by the user just now. */
export function markBoardUpdated(task: TaskModel, entityManager: EntityManager): void {
  getBoard(task, entityManager)?.updateLocalLastUpdatedValues(entityManager)
}

/** Sends what the user has changed about a task. Its board has changed with it. */
export function changeTask(
  task: TaskModel,
  patches: PatchBuilder<TaskAttributes>,
  entityManager: EntityManager,
): void {
  entityManager.updateEntity({ entity: task, patches: patches.getPatches() })
  markBoardUpdated(task, entityManager)
}
