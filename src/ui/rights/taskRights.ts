import type { EntityManager } from '../../entities/EntityManager'
import { Permissions } from '../../entities/Permissions'
import type { Translate } from '../../i18n/lookup'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { getBoard } from '../../models/tasks/taskBoard'
import type { Navigation } from '../kit/screen/navigation'
import { checkPermissions } from './checkPermissions'

type Edited =
  | 'name'
  | 'notes'
  | 'status'
  | 'percentComplete'
  | 'importance'
  | 'urgency'
  | 'size'
  | 'startAt'
  | 'dueAt'
  | 'repeats'
  | 'importantDates'
  | 'coverImage'
  | 'projectId'
  | 'groupId'
  | 'zones'
  | 'deleted'

type Changed =
  | 'assigned'
  | 'followers'
  | 'tags'
  | 'attachments'
  | 'comments'
  | 'subtasks'
  | 'congrats'
  | 'linkedEntities'

/**
 * What somebody may do with a task, as the service names it. A name that it doesn't know falls back to
 * a shorter one, which often says yes, so only these compile.
 */
export type TaskRight =
  | 'duplicate'
  | `update/${Edited | Changed}`
  | `update/${Changed}/${'add' | 'remove'}`
  | `update/subtasks/update/${'name' | 'status' | 'listPosition'}`
  | 'update/comments/update/text'

/** For controls that aren't shown, or shown as locked, without the right. */
export function hasTaskRight(
  task: TaskModel,
  right: TaskRight,
  entityManager: EntityManager,
): boolean {
  const board = getBoard(task, entityManager)
  const userId = entityManager.user?.id ?? ''
  return Permissions.hasTaskPermission(`task/${right}`, task, board, userId)
}

/** What an action finds around it on every screen. */
export interface Surroundings {
  entityManager: EntityManager
  navigation: Pick<Navigation, 'navigate'>
  t: Translate
}

/** Asked before an action: true when the user may do it, else an alert says why not. */
export function mayEditTask(
  task: TaskModel,
  right: TaskRight,
  { entityManager, navigation, t }: Surroundings,
): boolean {
  const project = getBoard(task, entityManager)
  return checkPermissions(
    {
      t,
      type: 'TASK_PERMISSION',
      permission: `task/${right}`,
      task,
      project,
      projectId: project?.id,
    },
    { userId: entityManager.user?.id ?? '', getNavigation: () => navigation },
  )
}
