import { entityXml } from '../../../src/i18n/entityXml'
import { taskXml } from '../../entities/markup'
import type { DocumentType, FeedItemRecord, TaskRecord } from '../../entities/records'
import { quietEvents } from '../../notifications/taskNews'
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

/** What others did to a task, oldest first. */
export const findNews = ({ context: { store } }: Demo, task: TaskRecord): FeedItemRecord[] =>
  store
    .find(indexes.feedItemsOfTask, task._id)
    .filter(({ type, createdBy }) => !quietEvents.has(type) && createdBy !== userId('ellen'))
    .sort((a, b) => (a._id < b._id ? -1 : 1))

/** A task with these entries of its history. */
export const describeNews = (task: TaskRecord, items: FeedItemRecord[]) => ({
  taskEntityXml: taskXml(task),
  taskId: task._id,
  taskFeedItems: items.map(({ _id }) => ({ taskFeedItemId: _id })),
})

/** A task with the newest entries of its history, or with those of one type. */
export function describeTask(demo: Demo, [board, name]: TaskName, count = 2, type?: string) {
  const task = demo.context.store.get('TASK', taskId(board, name)) as TaskRecord
  const items = findNews(demo, task).filter((item) => !type || item.type === type)
  return describeNews(task, items.slice(-count))
}

export type TaskName = [board: string, name: string]
