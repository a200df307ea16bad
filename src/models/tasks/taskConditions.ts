import type { EntityManager } from '../../entities/EntityManager'
import { Permissions } from '../../entities/Permissions'
import type { Instant } from '../../i18n/DateUtils'
import type { GroupModel } from '../boards/GroupModel'
import type { ProjectModel } from '../boards/ProjectModel'
import type { ProjectAttributes } from '../boards/projectAttributes'
import { isBetween, isOnOrBefore, toDateLimit } from './dates/dateLimits'
import { isStartAtOrDueAtInRange } from './dates/taskDateQueries'
import type { ScheduleAttribute } from './order/orderedTasks'
import type { TaskModel } from './TaskModel'
import type { Operator, TaskAttributes, ZoneChoice } from './taskAttributes'
import { UnscheduledZone } from './taskAttributes'
import { getBoard } from './taskBoard'
import { getEndOfToday, isCompletedAndHidden } from './taskCompletion'
import { isUserAssigned } from './taskPeople'

/** What a filter asks of each task. Whatever is the same for all of them is worked out before. */
export type TaskTest = (task: TaskModel) => boolean

export function hasOneOf<Name extends keyof TaskAttributes>(
  name: Name,
  values: readonly TaskAttributes[Name][],
): TaskTest {
  const wanted = new Set(values)
  return (task) => wanted.has(task.get(name))
}

export const isTagged = (tags: readonly string[], operator: Operator = 'OR'): TaskTest =>
  operator === 'AND' ? (task) => task.hasAllTags(tags) : (task) => task.hasAnyTag(tags)

/** "nobody" and "anybody" ask for tasks without and with assignees. */
export function isAssigned(
  userIds: readonly string[],
  operator: Operator = 'OR',
  byUserIds?: readonly string[] | null,
): TaskTest {
  const givers = byUserIds && new Set(byUserIds)
  return (task) => {
    const isOne = (userId: string) => isUserAssigned(task, userId, givers)
    return operator === 'AND' ? userIds.every(isOne) : userIds.some(isOne)
  }
}

export function isPlannedIn(zones: readonly ZoneChoice[], userId: string): TaskTest {
  return (task) => zones.includes(task.getZones(userId)?.zone ?? UnscheduledZone)
}

/** Whether lists leave out the task. */
export function isHidden(): TaskTest {
  const endOfToday = getEndOfToday()
  return (task) => isCompletedAndHidden(task, endOfToday)
}

// Dates

export function isDatedOnOrBefore(name: ScheduleAttribute, moment: Instant): TaskTest {
  const limit = toDateLimit(moment)
  return (task) => {
    const date = task.get(name)
    return date ? isOnOrBefore(date, limit) : false
  }
}

export function isDatedBetween(name: ScheduleAttribute, start: Instant, end: Instant): TaskTest {
  const from = toDateLimit(start)
  const to = toDateLimit(end)
  return (task) => {
    const date = task.get(name)
    return date ? isBetween(date, from, to) : false
  }
}

export function touchesRange(start: Instant, end: Instant): TaskTest {
  const from = toDateLimit(start)
  const to = toDateLimit(end)
  return (task) => isStartAtOrDueAtInRange(task, from, to)
}

// Boards and categories. A task whose board or category isn't held never passes.

export function isOnBoardOfType(
  types: readonly ProjectAttributes['type'][],
  entityManager: EntityManager,
): TaskTest {
  return (task) => {
    const board = getBoard(task, entityManager)
    return board ? types.includes(board.get('type')) : false
  }
}

export function isInOpenProject(keepCompleted: boolean, entityManager: EntityManager): TaskTest {
  return (task) => {
    if (!task.has('projectId')) return true
    const board = getBoard(task, entityManager)
    return board ? !board.isArchived() || (keepCompleted && task.isCompleted()) : false
  }
}

export function isInOpenGroup(keepCompleted: boolean, entityManager: EntityManager): TaskTest {
  const groups = entityManager.getCollection('GROUP')
  const answers = new Map<GroupModel, boolean>()
  const isArchived = (group: GroupModel) => {
    const answer = answers.get(group) ?? group.isArchived(entityManager)
    answers.set(group, answer)
    return answer
  }
  return (task) => {
    if (!task.has('groupId')) return true
    const group = groups.get(task.get('groupId'))
    return group ? !isArchived(group) || (keepCompleted && task.isCompleted()) : false
  }
}

/** What somebody has to do, wherever it lies. The user may also be "anybody" or "nobody". */
export function isToDo(userId: string, entityManager: EntityManager): TaskTest {
  const isTheirs = isAssigned([userId])
  const isCompletedAway = isHidden()
  const hasOpenGroup = isInOpenGroup(false, entityManager)
  const hasOpenProject = isInOpenProject(false, entityManager)
  const isOnListedBoard = isOnBoardOfType(['NORMAL', 'INBOX'], entityManager)
  return (task) =>
    !task.isArchived() &&
    isTheirs(task) &&
    !isCompletedAway(task) &&
    hasOpenGroup(task) &&
    hasOpenProject(task) &&
    (!task.has('projectId') || isOnListedBoard(task))
}

/** On a board the answer is the same for all tasks of the user, and for all those of others. */
export function isPermitted(permission: string, entityManager: EntityManager): TaskTest {
  const userId = entityManager.user?.id ?? ''
  const answersForOwn = new Map<ProjectModel, boolean>()
  const answersForOthers = new Map<ProjectModel, boolean>()
  return (task) => {
    const board = getBoard(task, entityManager)
    const ask = () => Permissions.hasTaskPermission(permission, task, board, userId)
    if (!board) return ask()
    const answers = task.get('createdBy') === userId ? answersForOwn : answersForOthers
    const answer = answers.get(board) ?? ask()
    answers.set(board, answer)
    return answer
  }
}
