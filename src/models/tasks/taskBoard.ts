import type { EntityManager } from '../../entities/EntityManager'
import type { ProjectModel } from '../boards/ProjectModel'
import type { TaskModel } from './TaskModel'

export const getBoard = (task: TaskModel, entityManager: EntityManager): ProjectModel | undefined =>
  entityManager.getCollection('PROJECT').get(task.get('projectId'))

/** Marks the task's board, when it has one, as changed by the user just now. */
export function markBoardUpdated(task: TaskModel, entityManager: EntityManager): void {
  getBoard(task, entityManager)?.updateLocalLastUpdatedValues(entityManager)
}
