import type { Context } from '../../context'
import type { TaskRecord } from '../../entities/records'
import type { Store } from '../../store/Store'
import { amend } from '../amend'
import type { Change } from '../changes'

type Category = Pick<TaskRecord, 'projectId' | 'groupId'>

function isShown(store: Store, { projectId, groupId }: Category): boolean {
  const group = store.get('GROUP', groupId)
  return !groupId || (group?.projectId === projectId && !group.deleted && !group.archived)
}

/**
 * Whoever puts a task into a category may not know yet that somebody has deleted or archived that. Then
 * the task goes back to the category that it was in, or else has none.
 */
export function keepTaskCategories(context: Context, { type, before, after }: Change): void {
  if (type !== 'TASK' || after.deleted) return
  const { projectId, groupId } = after as TaskRecord
  const hasMoved = before?.groupId !== groupId || before.projectId !== projectId
  if (!hasMoved || isShown(context.store, { projectId, groupId })) return
  const earlier = { projectId, groupId: (before as TaskRecord | null)?.groupId ?? null }
  amend(context, type, after._id, {
    groupId: isShown(context.store, earlier) ? earlier.groupId : null,
  })
}
