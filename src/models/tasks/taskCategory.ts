import type { EntityManager } from '../../entities/EntityManager'
import type { GroupStyle } from '../boards/groupAttributes'
import { listPositions } from './order/listPositions'
import type { TaskModel } from './TaskModel'

export type CategoryMove = {
  projectId: string | null
  groupId: string | null
  ignoreTaskId?: string | null
  entityManager: EntityManager
}

/** Whose colours a task takes: those of its outermost category, or of its own. */
export type CategoryStyleOf = 'outermost' | 'own'

/** The colours of a task. Blue while its category isn't held, or when it has none. */
export function getCategoryStyle(
  task: TaskModel,
  entityManager: EntityManager,
  styleOf: CategoryStyleOf = 'outermost',
): GroupStyle {
  const groups = entityManager.getCollection('GROUP')
  const group = groups.get(task.get('groupId'))
  if (!group) return 'STYLE_10'
  return (styleOf === 'own' ? group : groups.getFirstParent(group)).get('style')
}

/**
 * The task's place on the board when it moves to another category. Nothing when it can keep its own:
 * a column shows the sub-categories of its category too, unless they have columns of their own.
 */
export function maybeCalculateNextTaskGroupListPosition(
  task: TaskModel,
  { projectId, groupId, ignoreTaskId, entityManager }: CategoryMove,
): number | null | undefined {
  const groups = entityManager.getCollection('GROUP')
  const getTopId = (id: string | null) => {
    const group = groups.get(id)
    return group && groups.getFirstParent(group).id
  }
  const hasSubColumns = entityManager
    .getCollection('PROJECT')
    .get(projectId)
    ?.get('allowWorkflowSubCategories')
  const isSameBoard = (task.get('projectId') ?? null) === (projectId ?? null)
  const isSameColumn = getTopId(task.get('groupId')) === getTopId(groupId) && !hasSubColumns
  if (isSameBoard && isSameColumn) return undefined
  return listPositions.calculateNextTaskGroupListPosition({
    projectId,
    ignoreTaskId,
    entityManager,
  })
}
