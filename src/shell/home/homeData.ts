import type { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import { sortByKey } from '../../entities/sortByKey'
import { toTime } from '../../models/dates/toTime'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import type { UserModel } from '../../models/people/UserModel'
import { getZoneOrderedTasks } from '../../models/tasks/order/orderedTasks'
import type { TaskCollection } from '../../models/tasks/TaskCollection'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { type TaskZone, zonesInOrder } from '../../models/tasks/taskAttributes'

export interface MyPlannerTasks {
  /** The first zone of the planner that holds tasks. */
  zone: TaskZone
  /** The first tasks there. */
  zoneTasks: readonly TaskModel[]
  /** How many there are in all. */
  zoneTasksCount: number
  /** How many the planner lists in all zones. */
  allZoneTasksCount: number
}

const SHOWN_TASKS = 3
const SHOWN_BOARDS = 10

/** Whether the user has planned the task and it isn't archived. */
export function isPlanned(task: TaskModel, userId: string): boolean {
  const zone = task.getZones(userId)?.zone
  return zone !== undefined && zonesInOrder.includes(zone) && !task.isArchived()
}

/** The store as if it held no tasks but these. */
function withTasks(tasks: TaskCollection, entityManager: EntityManager): EntityManager {
  const getCollection = (type: EntityType) =>
    type === 'TASK' ? tasks : entityManager.getCollection(type)
  return Object.assign(Object.create(entityManager), { getCollection })
}

/** What of the planner the home screen shows, given all of the user's planned tasks. */
export function getMyPlannerTasks(
  entityManager: EntityManager,
  planned: TaskCollection,
): MyPlannerTasks {
  const options = {
    userId: entityManager.user?.id ?? '',
    entityManager: withTasks(planned, entityManager),
  }
  const zones = zonesInOrder.map((zone) => ({
    zone,
    tasks: getZoneOrderedTasks({ zone, ...options }),
  }))
  const { zone, tasks } = zones.find((each) => each.tasks.length > 0) ?? zones[0]
  return {
    zone,
    zoneTasks: tasks.models.slice(0, SHOWN_TASKS),
    zoneTasksCount: tasks.length,
    allZoneTasksCount: zones.reduce((count, each) => count + each.tasks.length, 0),
  }
}

/** How many tasks of the planner the home screen leaves out. */
export const countMoreTasks = ({ zoneTasks, allZoneTasksCount }: MyPlannerTasks): number =>
  allZoneTasksCount - zoneTasks.length

/** When the user last opened the board. */
export function getLastOpenedAt(board: DocumentModel, user: UserModel): string | undefined {
  return user.get(board.kind.openedAttribute)?.[board.id]?.lastOpenedAt
}

/** The boards of all kinds that the user opened last, the latest first. */
export function getRecentBoards(entityManager: EntityManager): readonly DocumentModel[] {
  const { user } = entityManager
  if (!user) return []
  const boards: DocumentModel[] = [
    ...entityManager.getCollection('PROJECT').getRecentProjects(user).models,
    ...entityManager.getCollection('PAPER').getRecentPapers(user).filterByType('NORMAL').models,
    ...entityManager.getCollection('PROJECT_BOARD').getRecentProjectBoards(user).models,
  ]
  const newestFirst = sortByKey(boards, (board) => -toTime(getLastOpenedAt(board, user)))
  return newestFirst.slice(0, SHOWN_BOARDS)
}
