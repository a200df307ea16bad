import { entityXml } from '../../../src/i18n/entityXml'
import type { DocumentType, TaskRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import { branchId } from '../createMap'
import { type Demo, userId } from '../Demo'
import { documentId } from '../documents'
import { taskId } from '../taskId'
import { getName, type PersonKey } from '../team'

/** What a notification is built from. */
export interface NotificationRow {
  type: string
  hours: number
  data: Record<string, unknown>
  /** Where the app builds no sentence of its own. */
  text?: string
  dismissed?: boolean
}

export const nameOf = (key: PersonKey): string =>
  entityXml({ text: getName(key), type: 'USER', id: userId(key) })

export function nameDocument(demo: Demo, type: DocumentType, key: string): string {
  const id = documentId(key)
  return entityXml({ text: demo.context.store.get(type, id)?.name, type, id })
}

export const nameBranch = (map: string, text: string): string =>
  entityXml({ text, type: 'PAPER_ITEM', id: branchId(map, text) })

/** A task with the newest entries of its history. */
export function describeTask({ context: { store } }: Demo, board: string, name: string) {
  const task = store.get('TASK', taskId(board, name)) as TaskRecord
  const items = store
    .find(indexes.feedItemsOfTask, task._id)
    .sort((a, b) => (a._id < b._id ? -1 : 1))
  return {
    taskEntityXml: entityXml({ text: name, type: 'TASK', id: task._id }),
    taskId: task._id,
    taskFeedItems: items.slice(-2).map(({ _id }) => ({ taskFeedItemId: _id })),
  }
}
