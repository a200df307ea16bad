import { EventBus } from '../../basics/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { toTime } from '../../models/dates/toTime'
import type { FindPlace } from '../../models/tasks/LiveTaskList'
import type { TaskZone } from '../../models/tasks/taskAttributes'
import {
  isAssigned,
  isInOpenGroup,
  isInOpenProject,
  isOnBoardOfType,
  isPermitted,
  type TaskTest,
} from '../../models/tasks/taskConditions'
import { holdsKeywords } from '../../models/tasks/taskKeywords'

/** Which of the unplanned tasks are listed, and how. */
export interface UnplannedView {
  /** Without it, the newest tasks come first. */
  sortBy: 'due-date' | null
  /** Leaves out the tasks of other boards. */
  projectId: string | null
  searchTerm: string
}

/** The zones that the user has picked, in the order in which each task got its first one. */
export type ZonePicks = ReadonlyMap<string, TaskZone | null>

/** Whether the signed-in user can still plan the task: it is theirs, and on none of the special boards. */
function isUnplanned(entityManager: EntityManager): TaskTest {
  const userId = entityManager.user?.id ?? ''
  const isTheirs = isAssigned([userId])
  const hasOpenGroup = isInOpenGroup(false, entityManager)
  const hasOpenProject = isInOpenProject(false, entityManager)
  const isOnNormalBoard = isOnBoardOfType(['NORMAL'], entityManager)
  const mayPlan = isPermitted('task/update/zones', entityManager)
  return (task) =>
    isTheirs(task) &&
    !task.getZones(userId) &&
    !task.isArchived() &&
    hasOpenGroup(task) &&
    hasOpenProject(task) &&
    (!task.has('projectId') || isOnNormalBoard(task)) &&
    mayPlan(task)
}

export function placeUnplanned({ sortBy, projectId, searchTerm }: UnplannedView) {
  const isFound = searchTerm ? holdsKeywords([searchTerm], 'OR', false) : () => true
  return (entityManager: EntityManager): FindPlace => {
    const isOffered = isUnplanned(entityManager)
    return (task) => {
      if (projectId && task.get('projectId') !== projectId) return null
      if (!isOffered(task) || !isFound(task)) return null
      const dueAt = task.get('dueAt')
      if (sortBy === null) return { group: '', order: -toTime(task.get('createdAt')) || 0 }
      return { group: '', order: dueAt ? toTime(dueAt.date) : Number.POSITIVE_INFINITY }
    }
  }
}

/** A task that is picked again keeps its place among the others. */
export const pickZone = (picks: ZonePicks, taskId: string, zone: TaskZone | null): ZonePicks =>
  new Map(picks).set(taskId, zone)

/**
 * Puts the tasks at the end of their zones, one after the other. What others have planned, archived or
 * taken away meanwhile is left alone.
 */
export function planTasks(picks: ZonePicks, entityManager: EntityManager): void {
  const tasks = entityManager.getCollection('TASK')
  const isOffered = isUnplanned(entityManager)
  const planned = [...picks].filter(([taskId, zone]) => {
    const task = tasks.get(taskId)
    if (!zone || !task || !isOffered(task)) return false
    task.updateZone(entityManager, zone)
    return true
  })
  if (planned.length > 0) EventBus.trigger('rateBrisko:addedTasksToActionZone')
}
