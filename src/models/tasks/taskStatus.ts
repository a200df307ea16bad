import { ServerTime } from '../../basics/serverTime'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { Tracking } from '../../entities/Tracking'
import type { UserAttributes } from '../people/userAttributes'
import type { TaskModel } from './TaskModel'
import type { TaskAttributes, TaskStatus } from './taskAttributes'
import { changeTask, markBoardUpdated } from './taskBoard'

/** What follows from a change is worked out by every client and by the server, and never sent. */
const NOT_SENT = { sendToServer: false }

export function updateStatus(
  task: TaskModel,
  entityManager: EntityManager,
  status: TaskStatus,
): void {
  if (status === task.get('status')) return
  const builder = new PatchBuilder<TaskAttributes>()
  const percent = task.get('percentComplete')
  if (status === 'COMPLETED') {
    if (percent !== 100) builder.update('percentComplete', 100)
  } else if (task.get('status') === 'COMPLETED') resetCongrats(task, entityManager)
  if (status === 'NOT_STARTED' && percent !== 0) builder.update('percentComplete', 0)
  builder.update('status', status)
  entityManager.updateEntity({ entity: task, patches: builder.getPatches() })
  updateLocalStatusValues(task, entityManager, status)
  markBoardUpdated(task, entityManager)
  if (status === 'COMPLETED') incrementCompletedTasksAchievementCurrentCount(task, entityManager)
}

export function updatePercentComplete(
  task: TaskModel,
  entityManager: EntityManager,
  percent: number,
): void {
  if (percent === task.get('percentComplete')) {
    updateStatus(task, entityManager, percent === 100 ? 'COMPLETED' : 'IN_PROGRESS')
    return
  }
  const status = getStatusForPercent(percent, task.get('status'))
  const isNewStatus = status !== task.get('status')
  const builder = new PatchBuilder<TaskAttributes>().update('percentComplete', percent)
  if (isNewStatus) builder.update('status', status)
  changeTask(task, builder, entityManager)
  if (isNewStatus) updateLocalStatusValues(task, entityManager, status)
}

/** Whoever sets a percentage is at work, unless they take the task back to its beginning. */
function getStatusForPercent(percent: number, current: TaskStatus): TaskStatus {
  if (percent === 100) return 'COMPLETED'
  return percent === 0 && current !== 'NOT_STARTED' ? 'NOT_STARTED' : 'IN_PROGRESS'
}

/** Who completed or archived the task and when. A completed task no longer repeats. */
export function updateLocalStatusValues(
  task: TaskModel,
  entityManager: EntityManager,
  status: TaskStatus,
): void {
  const builder = new PatchBuilder<TaskAttributes>()
  const stamp = (event: 'completed' | 'archived', isNow: boolean) =>
    builder
      .update(`${event}At`, isNow ? ServerTime.timestamp() : null)
      .update(`${event}By`, isNow ? entityManager.user?.id : null)
  // An archived task keeps its completion.
  if (status !== 'ARCHIVED') stamp('completed', status === 'COMPLETED')
  if (status === 'COMPLETED') builder.update('repeats', null)
  stamp('archived', status === 'ARCHIVED')
  entityManager.updateEntity({ entity: task, patches: builder.getPatches(), ...NOT_SENT })
}

/** Counts towards the celebrations of the user's completed tasks. */
export function incrementCompletedTasksAchievementCurrentCount(
  task: TaskModel,
  entityManager: EntityManager,
): void {
  const { user } = entityManager
  if (!user) return
  const prefix = 'completedTasksAchievementCurrent'
  const patches = new PatchBuilder<UserAttributes>()
    .update(`${prefix}Count`, (user.get(`${prefix}Count`) ?? 0) + 1)
    .update(`${prefix}ChangeUserId`, user.id)
    .update(`${prefix}ChangeTaskId`, task.id)
    .getPatches()
  entityManager.updateEntity({ entity: user, patches, ...NOT_SENT })
}

export function resetCongrats(task: TaskModel, entityManager: EntityManager): void {
  const patches = new PatchBuilder<TaskAttributes>()
    .update('congrats', [])
    .update('congratsSeen', {})
    .getPatches()
  entityManager.updateEntity({ entity: task, patches, ...NOT_SENT })
}

export function addCongrats(task: TaskModel, entityManager: EntityManager): void {
  const userId = entityManager.user?.id ?? ''
  const patches = new PatchBuilder<TaskAttributes>()
    .add('congrats', { userId, addedAt: ServerTime.timestamp() }, { userId })
    .getPatches()
  entityManager.updateEntity({ entity: task, patches })
  Tracking.track('task congrats')
  Tracking.increment('#tasks congratulated')
}
