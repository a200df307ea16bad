import type { TaskRecord } from '../entities/records'
import { getFeedPlace } from '../feed/addFeedItem'
import type { FeedEvent } from '../feed/FeedEvent'
import { describeTask } from '../feed/taskEvents'
import { type Demo, userId } from './Demo'
import { addFeedItem } from './feedItem'
import type { PersonKey } from './team'

/** The history that every task has: how it began, what was said about it, and how it ended. */
export function addTaskHistory(demo: Demo, task: TaskRecord): void {
  const add = (by: unknown, at: unknown, event: FeedEvent) =>
    addFeedItem(demo, getFeedPlace(task), [String(by), String(at)], event)
  add(task.createdBy, task.createdAt, { type: 'CREATE' })
  for (const { _id: value, addedBy, addedAt, text, attachments = [] } of task.comments) {
    const data = { value, hasAttachment: attachments.length > 0 }
    add(addedBy, addedAt, { type: 'UPDATE_COMMENTS_ADD', data, text })
  }
  if (!task.completedAt) return
  const data = { oldValue: 'IN_PROGRESS', value: 'COMPLETED' }
  add(task.completedBy, task.completedAt, { type: 'UPDATE_STATUS', data })
}

/** Who changed what of a task: what stood there before, and what after, if not the present. */
export type ChangeRow = [
  by: PersonKey,
  hours: number,
  before: Partial<TaskRecord>,
  after?: Partial<TaskRecord>,
]

export function addTaskChanges(demo: Demo, task: TaskRecord, rows: ChangeRow[]): void {
  const { store, clock } = demo.context
  for (const [by, hours, before, after = {}] of rows) {
    const author = store.get('USER', userId(by))
    const change = { store, before: { ...task, ...before }, after: { ...task, ...after } }
    for (const event of author ? describeTask(change, author, clock.now()) : []) {
      addFeedItem(demo, getFeedPlace(task), [userId(by), demo.ago(0, hours)], event)
    }
  }
}
