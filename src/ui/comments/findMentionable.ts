import type { EntityManager } from '../../entities/EntityManager'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { MentionCandidate } from '../mentions/mentionDraft'

/**
 * Who can be mentioned in a comment on a task: the members of its board who see the task, or without
 * a board whoever made it and whoever it is assigned to.
 */
export function findMentionable(
  task: TaskModel,
  project: ProjectModel | null | undefined,
  entityManager: EntityManager,
): MentionCandidate[] {
  const ids = project
    ? getMembers(project, task)
    : [task.get('createdBy'), ...task.getAssignedUserIds()]
  return toCandidates(ids, entityManager)
}

const getMembers = (project: ProjectModel, task: TaskModel): (string | null)[] =>
  project
    .get('members')
    .filter(
      ({ userId, permissionGroup }) =>
        permissionGroup !== 'ASSIGNED_TASKS' || (userId !== null && task.isUserAssigned(userId)),
    )
    .map(({ userId }) => userId)

/** Those whom the device knows, each once. Nobody mentions themselves. */
export const toCandidates = (
  ids: readonly (string | null | undefined)[],
  entityManager: EntityManager,
): MentionCandidate[] =>
  [...new Set(ids)].flatMap((id) => {
    const isSelf = id === entityManager.user?.id
    const user = isSelf ? undefined : entityManager.getCollection('USER').get(id)
    return user ? { id: user.id, fullname: user.get('fullname') } : []
  })
