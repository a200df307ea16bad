import type { EntityManager } from '../../../entities/EntityManager'
import type { GroupModel } from '../../../models/boards/GroupModel'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { UserModel } from '../../../models/people/UserModel'
import type { TaskZone } from '../../../models/tasks/taskAttributes'

/** What a new task of a mind map gets, beside its name. */
export interface TaskChoices {
  assignmentUserId: string | null
  /** Only for a task that the user does. */
  zone: TaskZone | null
  projectId: string | null
  groupId: string | null
}

/** What there is to choose from. */
export interface TaskChoiceLists {
  users: readonly UserModel[]
  projects: readonly ProjectModel[]
  groups: readonly GroupModel[]
}

export const startChoices = (userId: string | null): TaskChoices => ({
  assignmentUserId: userId,
  zone: null,
  projectId: null,
  groupId: null,
})

/** The people of the map; with a board chosen, those of them who are on it too. */
export function listTaskChoices(
  { projectId }: Pick<TaskChoices, 'projectId'>,
  paper: PaperModel,
  entityManager: EntityManager,
): TaskChoiceLists {
  const { user } = entityManager
  const boards = entityManager.getCollection('PROJECT')
  const projects = user ? boards.getActiveProjects(user).orderByName().models : []
  const board = projects.find(({ id }) => id === projectId)
  const memberIds = paper.getMemberUserIds().filter((id) => id !== null)
  const people = entityManager.getCollection('USER').getByIds(memberIds)
  return {
    users: people
      .orderByFullname()
      .models.filter(
        ({ id }) => !board || board.get('ownerUserId') === id || board.isUserMember(id),
      ),
    projects,
    groups: board
      ? entityManager
          .getCollection('GROUP')
          .filterByProjectId(board.id)
          .filterByNotArchived(entityManager)
          .orderById()
          .orderByListPosition().models
      : [],
  }
}

/** Without what can no longer be chosen, because of the other choices or of what others have done. */
export function settleChoices(
  choices: TaskChoices,
  paper: PaperModel,
  entityManager: EntityManager,
): TaskChoices {
  const { users, projects, groups } = listTaskChoices(choices, paper, entityManager)
  const keep = (id: string | null, offered: readonly { id: string }[]) =>
    offered.some((each) => each.id === id) ? id : null
  const projectId = keep(choices.projectId, projects)
  const assignmentUserId = projectId
    ? keep(choices.assignmentUserId, users)
    : choices.assignmentUserId
  return {
    assignmentUserId,
    zone: assignmentUserId === entityManager.user?.id ? choices.zone : null,
    projectId,
    groupId: keep(choices.groupId, groups),
  }
}
