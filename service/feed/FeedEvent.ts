import type { TaskRecord } from '../entities/records'
import type { Store } from '../store/Store'

/** Something that happened to a task or a board, as its history tells it. */
export interface FeedEvent {
  type: string
  /** What the sentence is built from. */
  data?: Record<string, unknown>
  /** The board that it belongs to, when that isn't where the task is now. */
  projectId?: string
  /** The words themselves, where there is no sentence around them. */
  text?: string
}

export interface TaskChange {
  store: Store
  before: TaskRecord
  after: TaskRecord
}
