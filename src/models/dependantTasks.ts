import type { EntityManager } from '../entities/EntityManager'
import type { TaskModel } from './TaskModel'

type UpdateDependantTasks = (task: TaskModel, entityManager: EntityManager) => void

let update: UpdateDependantTasks = () => {}

/** Hands over how the dates of dependant tasks are worked out. */
export function registerDependantTasks(registered: UpdateDependantTasks): void {
  update = registered
}

/** Moves the tasks that depend on this one along with its dates, on boards that want it. */
export const updateLocalDependantTasks: UpdateDependantTasks = (task, entityManager) =>
  update(task, entityManager)
