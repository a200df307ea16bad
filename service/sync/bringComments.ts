import type { Context } from '../context'
import type { DocumentRecord } from '../entities/records'
import { indexes } from '../store/indexes'
import { publish, service } from './publish'

/**
 * Who only visited a board holds its tasks without what its members say about them. Loading them again changes
 * nothing there, since their versions are the same.
 */
export function bringComments(context: Context, board: DocumentRecord, userIds: string[]): void {
  if (userIds.length === 0) return
  for (const { _id: id, comments, deleted } of context.store.find(
    indexes.tasksOfProject,
    board._id,
  )) {
    if (deleted || comments.length === 0) continue
    const patches = [{ op: 'UPDATE', path: '/comments', value: comments }]
    publish(context, userIds, service(), 'UPDATE_ENTITY', { type: 'TASK', id, patches })
  }
}
