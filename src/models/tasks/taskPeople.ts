import type { TaskModel } from './TaskModel'
import { type Follower, FollowerReasons } from './taskAttributes'

/** "nobody" and "anybody" ask for a task without and with assignees. */
export function isUserAssigned(
  task: TaskModel,
  userId: string,
  byUserIds: ReadonlySet<string> | null | undefined,
): boolean {
  const assigned = task.get('assigned')
  if (userId === 'nobody') return assigned.length === 0
  if (userId === 'anybody') return assigned.length > 0
  return assigned.some(
    (each) => each.userId === userId && (!byUserIds || byUserIds.has(each.byUserId)),
  )
}

/** Why somebody follows the task; false when they don't. */
export function getUserFollowerReason(task: TaskModel, userId: string): Follower['reason'] | false {
  const follower = task.get('followers').find((each) => each.userId === userId)
  if (!follower) return false
  if (follower.reason) return follower.reason
  if (task.get('createdBy') === userId) return FollowerReasons.AUTHOR
  return task.isUserAssignedBy(userId) ? FollowerReasons.ASSIGNED : FollowerReasons.SUBSCRIBED
}

/** Who may be congratulated on the task. */
export function getCompleterIds(task: TaskModel): string[] {
  const ids = [task.get('completedBy'), ...task.getAssignedUserIds()]
  return [...new Set(ids.flatMap((id) => id || []))]
}
