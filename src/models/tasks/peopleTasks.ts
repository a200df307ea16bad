import type { EntityManager } from '../../entities/EntityManager'
import { getLocalDay } from '../dates/calendarDays'
import { toTime } from '../dates/toTime'
import { groupTasks, type TaskGroups } from './groupTasks'
import type { TaskCollection } from './TaskCollection'
import type { TaskModel } from './TaskModel'
import type { Period, RangeInclusivity } from './taskExchange'
import { createPeriodTest, getExchangedAt, toSides } from './taskExchange'

/** Who got tasks from whom. On boards the lists may name more people than elsewhere. */
export type PeopleOptions = {
  userIdsForProjectlessTasks: readonly string[]
  userIdsForProjectTasks: readonly string[]
  byUserIdsForProjectlessTasks: readonly string[]
  byUserIdsForProjectTasks: readonly string[]
  /** A task on no board that nobody was given counts from its creation. */
  filterByCreatedAt?: boolean
}

export type PeopleTasksOptions = PeopleOptions & {
  entityManager: EntityManager
  periodStart?: Period['start']
  periodEnd?: Period['end']
  rangeInclusivity?: RangeInclusivity
  /** Only archived tasks, or none of them. */
  filterByArchived?: boolean
  orderTasks?: boolean
}

/** What these people have given each other, on boards that users work on and outside of boards. */
export function getPeopleTasks(tasks: TaskCollection, options: PeopleTasksOptions): TaskCollection {
  const { entityManager, periodStart: start, periodEnd: end } = options
  const exchanged = tasks
    .filterByProjectTypesOrNoProject(entityManager, ['NORMAL', 'INBOX'])
    .filterForPeopleView({ ...options, start, end })
  const wanted = options.filterByArchived
    ? exchanged.filterByArchived()
    : exchanged
        .filterByNotArchived()
        .filterByNotInArchivedGroup(entityManager)
        .filterByNotInArchivedProject(entityManager)
  return options.orderTasks ? wanted.orderById().orderForPeopleView(options) : wanted
}

export function filterForPeopleView(
  tasks: TaskCollection,
  options: PeopleOptions & Period,
): TaskCollection {
  const getDate = createDateReader(options)
  const isInPeriod = createPeriodTest(options)
  return tasks.derive(tasks.filter((task) => isInPeriod(task, getDate(task))))
}

/** The latest first, by when they were completed, and the open ones by when they were given. */
export function orderForPeopleView(tasks: TaskCollection, options: PeopleOptions): TaskCollection {
  const getDate = createDateReader(options)
  return tasks.derive(tasks.sortBy((task) => -toTime(getCompletedAt(task) ?? getDate(task)) || 0))
}

/** Like `orderForPeopleView`, by day. */
export function groupForPeopleView(tasks: TaskCollection, options: PeopleOptions): TaskGroups {
  const getTime = createTimeReader(options)
  return groupTasks(tasks, (task) => {
    const time = getTime(task)
    return time ? getLocalDay(time) : null
  })
}

/**
 * Tells of each task that these people gave each other when that was, or when it was completed; of
 * others nothing.
 */
export function createTimeReader(options: PeopleOptions): (task: TaskModel) => string | undefined {
  const getDate = createDateReader(options)
  return (task) => {
    const exchangedAt = getDate(task)
    return exchangedAt && (getCompletedAt(task) ?? exchangedAt)
  }
}

const getCompletedAt = (task: TaskModel): string | null =>
  task.isCompleted() ? task.get('completedAt') : null

/** Tells of each task when it was given, if these people gave it to each other. */
function createDateReader(options: PeopleOptions): (task: TaskModel) => string | undefined {
  const onBoards = toSides({
    userIds: options.userIdsForProjectTasks,
    byUserIds: options.byUserIdsForProjectTasks,
  })
  const elsewhere = toSides({
    userIds: options.userIdsForProjectlessTasks,
    byUserIds: options.byUserIdsForProjectlessTasks,
  })
  return (task) =>
    getExchangedAt(task, task.has('projectId') ? onBoards : elsewhere, options.filterByCreatedAt)
}
