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

/** Asked before the form of a category opens, in which it can also be deleted; else an alert says why not. */
export function mayOpenCategory(group: GroupModel, surroundings: Surroundings): boolean {
  const { entityManager } = surroundings
  const project = entityManager.getCollection('PROJECT').get(group.get('projectId'))
  if (!project) return false
  return (
    hasCategoryDeleteRight(group, project, entityManager) ||
    mayEditBoard(project, 'group/update/name', surroundings)
  )
}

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

/** What goes with a category: the ones in it, and the tasks of all of them. */
export function getCategoryContent(group: GroupModel, entityManager: EntityManager) {
  const inside = entityManager.getCollection('GROUP').filterByParentId(group.id, true)
  const groups = inside.filterByNotArchived(entityManager).models
  const groupIds = [group.id, ...groups.map(({ id }) => id)]
  return { groups, tasks: entityManager.getCollection('TASK').filterByGroupIds(groupIds).models }
}

function isAllOwn(group: GroupModel, project: ProjectModel, entityManager: EntityManager): boolean {
  if (Permissions.hasPermission(`project/${RIGHT}`, project.get('permissions'))) return true
  const { groups, tasks } = getCategoryContent(group, entityManager)
  return (
    groups.every((each) => hasCategoryDeleteRight(each, project, entityManager)) &&
    tasks.every((task) => hasTaskRight(task, 'update/deleted', entityManager))
  )
}
