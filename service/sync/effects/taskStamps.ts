import type { Context } from '../../context'
import { isDone } from '../../entities/isDone'
import type { TaskRecord } from '../../entities/records'
import { amend } from '../amend'
import type { Change } from '../changes'

/**
 * When and by whom a task was completed or archived, and what goes with that. Clients note it only
 * for themselves.
 */
export function keepTaskStamps(context: Context, { type, before, after, author }: Change): void {
  if (type !== 'TASK' || after.status === (before?.status ?? 'NOT_STARTED')) return
  const { status } = after as TaskRecord
  const now = { at: context.clock.timestamp(), by: author.userId }
  amend(context, 'TASK', after._id, {
    ...getStamps(status, now),
    ...(before?.status === 'COMPLETED' && { congrats: [], congratsSeen: {} }),
    ...(isDone({ status }) && { repeats: null }),
  })
  if (status === 'COMPLETED' && before) countCompletion(context, author.userId, after._id)
}

/** Completed tasks are celebrated by their number. */
function countCompletion(context: Context, userId: string, taskId: string): void {
  const user = context.store.get('USER', userId)
  if (!user) return
  const prefix = 'completedTasksAchievementCurrent'
  amend(context, 'USER', userId, {
    [`${prefix}Count`]: Number(user[`${prefix}Count`] ?? 0) + 1,
    [`${prefix}ChangeUserId`]: userId,
    [`${prefix}ChangeTaskId`]: taskId,
  })
}

function getStamps(status: string, { at, by }: { at: string; by: string }) {
  if (status === 'ARCHIVED') return { archivedAt: at, archivedBy: by }
  const isCompleted = status === 'COMPLETED'
  return {
    completedAt: isCompleted ? at : null,
    completedBy: isCompleted ? by : null,
    archivedAt: null,
    archivedBy: null,
  }
}
