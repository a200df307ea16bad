import type { EntityManager } from '../../entities/EntityManager'
import { Permissions } from '../../entities/Permissions'
import type { GroupModel } from '../../models/boards/GroupModel'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { mayEditBoard } from './boardRights'
import { tellUnlessOwn } from './checkPermissions'
import { hasTaskRight, type Surroundings } from './taskRights'

const RIGHT = 'group/update/archived'

/** Where members may delete only their own, a category is its creator's to delete. */
export const hasCategoryDeleteRight = (
  group: GroupModel,
  project: ProjectModel,
  entityManager: EntityManager,
): boolean => Permissions.hasTaskPermission(RIGHT, group, project, entityManager.user?.id ?? '')

/** Asked before a category goes with what lies in it: true when all may go, else an alert says why not. */
export function mayDeleteCategory(
  group: GroupModel,
  project: ProjectModel,
  surroundings: Surroundings,
): boolean {
  const { entityManager, t } = surroundings
  const hasPermission = hasCategoryDeleteRight(group, project, entityManager)
  return (
    mayEditBoard(project, RIGHT, surroundings, { hasPermission }) &&
    tellUnlessOwn(isAllOwn(group, project, entityManager), t)
  )
}

function isAllOwn(group: GroupModel, project: ProjectModel, entityManager: EntityManager): boolean {
  if (Permissions.hasPermission(`project/${RIGHT}`, project.get('permissions'))) return true
  const groups = entityManager.getCollection('GROUP').filterByParentId(group.id, true)
  const inside = groups.filterByNotArchived(entityManager)
  const groupIds = [group.id, ...inside.map(({ id }) => id)]
  const tasks = entityManager.getCollection('TASK').filterByGroupIds(groupIds)
  return (
    inside.models.every((each) => hasCategoryDeleteRight(each, project, entityManager)) &&
    tasks.models.every((task) => hasTaskRight(task, 'update/deleted', entityManager))
  )
}
