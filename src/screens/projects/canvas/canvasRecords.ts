import type { EntityManager } from '../../../entities/EntityManager'
import type { GroupModel } from '../../../models/boards/GroupModel'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import type { UserModel } from '../../../models/people/UserModel'
import type { DependencyModel } from '../../../models/tasks/dependencies/DependencyModel'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { type FilterState, readPickedDay } from '../../../models/tasks/taskFilterState'

// What the system's canvas gets to know of each entity.

export const reduceProject = (board: ProjectModel) => ({
  _id: board.id,
  name: board.get('name'),
  type: board.get('type'),
  members: board.get('members'),
  permissions: board.get('permissions'),
  entityName: 'project',
})

export function reduceTask(task: TaskModel) {
  const subtasks = task.get('subtasks') ?? []
  return {
    ...task.toJSON(),
    subtasks: null,
    comments: null,
    followers: null,
    subtasksCount: subtasks.length,
    completedSubtasksCount: subtasks.filter(({ status }) => status === 'COMPLETED').length,
    entityName: 'task',
  }
}

export const reduceGroup = (group: GroupModel) => ({ ...group.toJSON(), entityName: 'group' })

export const reduceUser = (user: UserModel) => ({ ...user.toJSON(), entityName: 'user' })

export const reduceDependency = (dependency: DependencyModel) => ({
  ...dependency.toJSON(),
  entityName: 'dependency',
})

/** A whole board, without what lies in archived categories. */
export function reduceBoard(board: ProjectModel, entityManager: EntityManager) {
  const projectId = board.id
  const groups = entityManager
    .getCollection('GROUP')
    .filterByProjectId(projectId)
    .filterByNotArchived(entityManager)
  const tasks = entityManager.getCollection('TASK').filterByProjectId(projectId)
  const users = entityManager.getCollection('USER')
  const members = board.getMemberUserIds().map((userId) => users.get(userId))
  return {
    project: reduceProject(board),
    tasks: tasks.models
      .filter((task) => !task.has('groupId') || groups.get(task.get('groupId')))
      .map(reduceTask),
    groups: groups.map(reduceGroup),
    users: members.filter((user) => user !== undefined).map(reduceUser),
    user: entityManager.user?.toJSON(),
    dependencies: entityManager
      .getCollection('DEPENDENCY')
      .filterByProjectId(projectId)
      .map((dependency) => dependency.toJSON()),
  }
}

/** Days as the canvas reads them: "NULL" asks for tasks without that date. */
export function dateStringForFilterDate(day: FilterState['start']): string | undefined {
  if (day === undefined) return undefined
  return day === null ? 'NULL' : readPickedDay(day).startOf('day').toISOString()
}

export const setupFilterState = ({ start, due, ...others }: FilterState) => ({
  ...others,
  start: dateStringForFilterDate(start),
  due: dateStringForFilterDate(due),
})
