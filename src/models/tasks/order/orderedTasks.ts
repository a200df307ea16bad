import type { EntityManager } from '../../../entities/EntityManager'
import type { TaskCollection } from '../TaskCollection'
import type { TaskZone } from '../taskAttributes'

/** The order of a board's categories, or of its urgency columns. */
export type BoardAttribute = 'groupId' | 'urgency'

export type ScheduleAttribute = 'startAt' | 'dueAt'

export type BoardOptions = {
  projectId: string | null
  entityManager: EntityManager
  includeAllCompleted?: boolean
}

export type ScheduleOptions = { userId: string; entityManager: EntityManager }

export type ZoneOptions = ScheduleOptions & { zone: TaskZone }

/** The tasks of a board as they follow each other in all its columns. */
export function getProjectOrderedTasks({
  projectId,
  taskAttribute,
  entityManager,
  includeAllCompleted = false,
}: BoardOptions & { taskAttribute: BoardAttribute }): TaskCollection {
  const tasks = entityManager.getCollection('TASK').filterByProjectId(projectId)
  const shown = includeAllCompleted
    ? tasks
    : tasks.filterByShowInListViewOrNotCompleted(entityManager)
  return shown
    .filterByNotInArchivedGroup(entityManager)
    .filterByHasProjectListPositionOrNoProject(taskAttribute)
    .orderById()
    .orderByProjectListPosition(taskAttribute)
}

const getOpenTasks = ({ userId, entityManager }: ScheduleOptions): TaskCollection =>
  entityManager.getCollection('TASK').filterByToDo(userId, entityManager)

export function getZoneOrderedTasks({ zone, ...options }: ZoneOptions): TaskCollection {
  const { userId } = options
  return getOpenTasks(options)
    .filterByHasZoneListPosition(zone, userId)
    .orderById()
    .orderByZoneListPosition(zone, userId)
}

/** The user may also be "anybody" or "nobody", whose tasks nobody has put in order. */
export function getScheduleOrderedTasks({
  taskAttribute,
  ...options
}: ScheduleOptions & { taskAttribute: ScheduleAttribute }): TaskCollection {
  const tasks = getOpenTasks(options).filterByHasScheduleListPosition(options.userId, taskAttribute)
  const dated = taskAttribute === 'startAt' ? tasks.filterByHasStartAt() : tasks.filterByHasDueAt()
  return dated.orderById().orderByScheduleListPosition(options.userId, taskAttribute)
}

/** Board after board, as the signed-in user has them; first what lies on no active board. */
export function getAllOrderedTasks({
  taskAttribute,
  ...options
}: ScheduleOptions & { taskAttribute: BoardAttribute }): TaskCollection {
  const { entityManager } = options
  const { user } = entityManager
  const boards = user ? entityManager.getCollection('PROJECT').getActiveProjects(user).models : []
  return getOpenTasks(options)
    .filterByHasProjectListPositionOrNoProject(taskAttribute)
    .orderById()
    .orderByProjectListPosition(taskAttribute)
    .orderByProjectIdList(boards.map(({ id }) => id))
}
