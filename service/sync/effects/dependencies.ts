import { getReaders, isAssigned } from '../../access/readers'
import { getRole } from '../../access/roles'
import type { Context } from '../../context'
import type { TaskRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import type { Change } from '../changes'
import { service } from '../publish'
import { publishNew } from '../publishEntity'

/** Who sees only assigned tasks of a board gets a dependency together with the second of its tasks. */
export function showDependencies(context: Context, { type, before, after }: Change): void {
  if (type !== 'TASK' || !before || before.assigned === after.assigned) return
  const { store } = context
  const task = after as TaskRecord
  const board = store.get('PROJECT', task.projectId)
  if (!board) return
  const ids = task.assigned
    .map(({ userId }) => userId ?? '')
    .filter((id) => !isAssigned(before as TaskRecord, id))
    .filter((id) => getRole(store, board, id) === 'ASSIGNED_TASKS')
  if (ids.length === 0) return
  for (const link of store.find(indexes.dependenciesOfTask, task._id)) {
    const readers = link.deleted ? new Set() : getReaders(store, 'DEPENDENCY', link)
    const gained = ids.filter((id) => readers.has(id))
    publishNew(context, 'DEPENDENCY', link, gained, service())
  }
}
