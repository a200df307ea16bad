import type { EntityType } from '../../../src/entities/EntityTypes'
import type { Context } from '../../context'
import { isDone } from '../../entities/isDone'
import type {
  BranchRecord,
  DateReminderRecord,
  DependencyRecord,
  EntityRecord,
  ReminderRecord,
  TaskRecord,
} from '../../entities/records'
import { indexes } from '../../store/indexes'
import { amend } from '../amend'
import type { Change } from '../changes'
import { isService } from '../publish'

/**
 * Whoever opens a repeating task again has completed it by mistake: the next one goes and gives its rule
 * back. If somebody has begun to work with that one, both stay as they are.
 */
export function takeRepeatBack(context: Context, { type, before, after }: Change): void {
  if (type !== 'TASK' || !before || !isDone(before as TaskRecord)) return
  const { store } = context
  const task = store.get('TASK', after._id) as TaskRecord
  if (isDone(task) || task.deleted) return
  for (const successor of store.find(indexes.successorsOfTask, task._id)) {
    const next = store.get('TASK', successor._id)
    store.put('SUCCESSOR', { ...successor, predecessorId: null })
    // Without a due date there is nothing to repeat.
    if (!next || next.deleted || !task.dueAt) continue
    amend(context, 'TASK', task._id, { repeats: task.repeats ?? next.repeats })
    amend(context, 'TASK', next._id, { deleted: true })
  }
}

/** From the first change by a user on, a task is no mere successor any more. */
export function keepUsedSuccessors({ store }: Context, { type, before, after, author }: Change) {
  if (isService(author)) return
  for (const record of [before, after]) {
    for (const id of record ? (findTaskIds[type]?.(record) ?? []) : []) {
      const successor = store.get('SUCCESSOR', id)
      if (successor?.predecessorId) store.put('SUCCESSOR', { ...successor, predecessorId: null })
    }
  }
}

/** The tasks that something belongs to. */
const findTaskIds: Partial<Record<EntityType, (record: EntityRecord) => string[]>> = {
  TASK: ({ _id }) => [_id],
  REMINDER: (record) => [(record as ReminderRecord).taskId],
  DATE_REMINDER: (record) => [(record as DateReminderRecord).entityId],
  DEPENDENCY: (record) => {
    const { predecessorTaskId, successorTaskId } = record as DependencyRecord
    return [predecessorTaskId, successorTaskId]
  },
  PAPER_ITEM: (record) => (record as BranchRecord).linkedEntities.map(({ entityId }) => entityId),
}
