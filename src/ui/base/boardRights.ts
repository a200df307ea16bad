import type { ProjectModel } from '../../models/boards/ProjectModel'
import { checkPermissions } from './checkPermissions'
import type { Surroundings } from './taskRights'

/** What somebody may do with a task board, as the service names it. */
export type BoardRight =
  | 'update/name'
  | 'update/archived'
  | 'update/visibility'
  | 'update/allowWorkflowSubCategories'
  | 'update/defaultPermissionGroupDeleteEntities'
  | 'update/defaultPermissionGroupAddMembers'
  | 'update/members/add'
  | 'update/members/update/permissionGroup'
  | 'update/members/update/remove'
  | 'update/deleted'
  | 'importTemplateIntoProject'
  | 'task/create'
  | 'group/create'
  | 'group/update/archived'

/** For controls that aren't shown, or shown as locked, without the right. */
export const hasBoardRight = (project: ProjectModel, right: BoardRight): boolean =>
  project.checkPermission(`project/${right}`)

interface Refusal {
  /** What an alert says, in place of the usual words. */
  message?: string
  /** Where the board's map alone doesn't decide. */
  hasPermission?: boolean
}

/**
 * Asked before an action: true when the user may do it, else an alert says why not. Who acts on a board
 * that has just gone, such as by a late answer to a question, has been led away from it already.
 */
export function mayEditBoard(
  project: ProjectModel,
  right: BoardRight,
  { entityManager, navigation, t }: Surroundings,
  { message, hasPermission }: Refusal = {},
): boolean {
  if (!entityManager.getCollection('PROJECT').get(project.id)) return false
  return checkPermissions(
    {
      t,
      type: hasPermission === undefined ? 'PERMISSION' : 'CUSTOM',
      permission: `project/${right}`,
      permissions: project.get('permissions'),
      projectId: project.id,
      message,
      hasPermission,
    },
    { userId: entityManager.user?.id ?? '', getNavigation: () => navigation },
  )
}
