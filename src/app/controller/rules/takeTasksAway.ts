import type { EntityManager } from '../../../entities/EntityManager'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { nextTurn } from '../../../platform/turn'
import { Store } from '../../store'
import type { Controller } from '../Controller'

/**
 * Takes away what the user may no longer see. The disk follows on a later turn, as the change that
 * led here has yet to write its own task.
 */
export function takeTasksAway({ entityManager }: Controller, tasks: readonly TaskModel[]): void {
  if (!entityManager || tasks.length === 0) return
  entityManager.getCollection('TASK')?.remove(tasks)
  const release = Store.beginDbUpdate()
  nextTurn(() => {
    const isKept = createKeptTest(entityManager)
    const ids = tasks.map(({ id }) => id).filter((id) => !isKept(id))
    entityManager.removeEntitiesFromDB('TASK', ids, release)
  })
}

/** What is back by then stays stored, and so does what a branch of a mind map shows. */
function createKeptTest(entityManager: EntityManager): (taskId: string) => boolean {
  const branches = entityManager.getCollection('PAPER_ITEM')?.models ?? []
  const linked = new Set(branches.flatMap((branch) => branch.getLinkedTaskIds()))
  const tasks = entityManager.getCollection('TASK')
  return (id) => linked.has(id) || tasks?.get(id) !== undefined
}
