import { Store } from '../../../basics/disk/store'
import { getLinkedTaskIds } from '../../../entities/relatedEntities'
import type { GroupModel } from '../../../models/boards/GroupModel'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { nextTurn } from '../../../platform/turn'
import type { Controller } from '../Controller'

/**
 * Takes away what the user may no longer see. A task that a branch of a mind map shows stays: the service goes on
 * telling of it, and says when that ends.
 */
export function takeTasksAway(controller: Controller, tasks: readonly TaskModel[]): void {
  const { entityManager } = controller
  if (!entityManager || tasks.length === 0) return
  const shownIds = getLinkedTaskIds(entityManager)
  const others = tasks.filter(({ id }) => !shownIds.has(id))
  takeAway(controller, 'TASK', others)
}

export function takeGroupsAway(controller: Controller, groups: readonly GroupModel[]): void {
  takeAway(controller, 'GROUP', groups)
}

/**
 * The disk follows on a later turn, as the change that led here has yet to write its own entity. What
 * is back by then stays stored too.
 */
function takeAway(
  { entityManager }: Controller,
  type: 'TASK' | 'GROUP',
  entities: readonly { id: string }[],
): void {
  if (!entityManager || entities.length === 0) return
  const collection = entityManager.getCollection(type)
  const ids = entities.map(({ id }) => id)
  collection?.remove(ids)
  const release = Store.beginDbUpdate()
  nextTurn(() => {
    const isGone = (id: string) => collection?.get(id) === undefined
    entityManager.removeEntitiesFromDB(type, ids.filter(isGone), release)
  })
}
