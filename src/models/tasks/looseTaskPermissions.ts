import type { PermissionMap } from '../../entities/Permissions'
import type { TaskAttributes } from './taskAttributes'

/**
 * What the user may do with a task of their own that lies on no board, until the server says so in the
 * task: made without a network, it has to take changes as any other does.
 */
export function getLooseTaskPermissions(
  { assigned }: Pick<TaskAttributes, 'assigned'>,
  userId: string | undefined,
): PermissionMap {
  const isAssigned = assigned.some((assignment) => assignment.userId === userId)
  return {
    task: { value: 'YES' },
    'task/update/comments/remove': { value: 'ADDED_BY', reason: 'NOT_ALLOWED' },
    'task/update/assigned/remove':
      assigned.length === 1 ? { value: 'NO', reason: 'NOT_ALLOWED' } : { value: 'YES' },
    'task/update/zones': isAssigned
      ? { value: 'YES' }
      : { value: 'NO', reason: 'NOT_ASSIGNED_TASK' },
    // Asked for without "task" in front.
    reminder: { value: 'YES' },
    dateReminder: { value: 'YES' },
    taskFeedItem: { value: 'YES' },
  }
}
