import type { Context } from '../../context'
import type { TaskRecord } from '../../entities/records'
import { amend } from '../amend'
import type { Change } from '../changes'

/** When and by whom a task was completed or archived. Clients note it only for themselves. */
export function keepTaskStamps(context: Context, { type, before, after, author }: Change): void {
  if (type !== 'TASK' || after.status === (before?.status ?? 'NOT_STARTED')) return
  const { status } = after as TaskRecord
  const now = { at: context.clock.timestamp(), by: author.userId }
  amend(context, 'TASK', after._id, {
    ...getStamps(status, now),
    ...(before?.status === 'COMPLETED' && { congrats: [], congratsSeen: {} }),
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
