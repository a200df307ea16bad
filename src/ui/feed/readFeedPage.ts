import type { EntityAttributes } from '../../entities/BaseModel'

interface FeedPage {
  /** Newest first. */
  records: readonly EntityAttributes[]
  more: boolean
}

/** Null for an answer that holds no page of a history. */
export function readFeedPage(body: unknown): FeedPage | null {
  const { taskFeedItems, more } = (body ?? {}) as Record<string, unknown>
  if (!Array.isArray(taskFeedItems)) return null
  const records = (taskFeedItems as EntityAttributes[]).filter((each) => each?._id)
  return { records, more: more === true && records.length > 0 }
}
