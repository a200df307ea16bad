import type { EntityManager } from '../../entities/EntityManager'
import { Permissions } from '../../entities/Permissions'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { UserModel } from '../../models/people/UserModel'
import type { TaskModel } from '../../models/tasks/TaskModel'

/** Those whom the device knows, in the order of the ids. */
export const findHeldUsers = (ids: readonly string[], entityManager: EntityManager): UserModel[] =>
  ids.flatMap((id) => entityManager.getCollection('USER').get(id) ?? [])

/** Who has congratulated, the user first. */
export function getCongratulators(task: TaskModel, entityManager: EntityManager): UserModel[] {
  const ids = task.get('congrats').map(({ userId }) => userId)
  const users = findHeldUsers(ids, entityManager)
  const isSelf = ({ id }: UserModel) => id === entityManager.user?.id
  return [...users.filter(isSelf), ...users.filter((user) => !isSelf(user))]
}

/** Whether there is somebody to congratulate, and the user has the right to. */
export function mayCongratulate(
  task: TaskModel,
  project: ProjectModel | null | undefined,
  entityManager: EntityManager,
): boolean {
  const userId = entityManager.user?.id ?? ''
  return (
    findHeldUsers(task.getCompleterIds(), entityManager).length > 0 &&
    Permissions.hasTaskPermission('task/update/congrats/add', task, project, userId)
  )
}
