import { isAssigned } from '../access/readers'
import { getRole } from '../access/roles'
import { indexes } from '../store/indexes'
import type { Store } from '../store/Store'
import type { DocumentRecord, TaskRecord } from './records'

/** The tasks of a board that a user may see: the board is asked once, not for each of them. */
export function findBoardTasks(store: Store, board: DocumentRecord, userId: string): TaskRecord[] {
  const role = board.deleted ? null : getRole(store, board, userId)
  if (!role) return []
  return store
    .find(indexes.tasksOfProject, board._id)
    .filter((task) => !task.deleted && (role !== 'ASSIGNED_TASKS' || isAssigned(task, userId)))
}
