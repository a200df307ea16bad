import type { EntityManager } from '../../entities/EntityManager'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { UserModel } from '../../models/people/UserModel'
import type { TaskModel } from '../../models/tasks/TaskModel'

/**
 * Who can be mentioned in a comment on a task: the members of its board who see the task, or without
 * a board whoever made it and whoever it is assigned to. Never the signed-in user.
 */
export function findMentionable(
  task: TaskModel,
  project: ProjectModel | null | undefined,
  entityManager: EntityManager,
): UserModel[] {
  const users = entityManager.getCollection('USER')
  const ids = project
    ? getMembers(project, task)
    : [task.get('createdBy'), ...task.getAssignedUserIds()]
  return [...new Set(ids)].flatMap((id) =>
    id === entityManager.user?.id ? [] : (users.get(id) ?? []),
  )
}

const getMembers = (project: ProjectModel, task: TaskModel): (string | null)[] =>
  project
    .get('members')
    .filter(
      ({ userId, permissionGroup }) =>
        permissionGroup !== 'ASSIGNED_TASKS' || (userId !== null && task.isUserAssigned(userId)),
    )
    .map(({ userId }) => userId)
