import type { CommentRecord, CreatorRecord } from '../../src/models/attributeTypes'
import type { Context } from '../context'
import { describeCreator } from '../entities/creator'
import type { EntityRecord } from '../entities/records'
import type { Store } from '../store/Store'

/** What carries people's names with it, for readers who know nothing else of them, once somebody is gone. */
export function removeName({ store }: Context, userId: string): void {
  const gone = describeCreator(store.get('USER', userId))
  if (!gone) return
  for (const type of ['TASK', 'PAPER_ITEM', 'PROJECT_BOARD_ITEM'] as const) {
    for (const record of store.all(type)) {
      const named = renameWriters(record, gone)
      if (named !== record) store.put(type, named as never)
    }
  }
  removeFromSentences(store, gone)
}

function renameWriters(record: EntityRecord, gone: CreatorRecord): EntityRecord {
  const comments = record.comments as CommentRecord[]
  const isNamed = ({ addedBy, addedByObject }: CommentRecord) =>
    addedBy === gone._id && Boolean(addedByObject)
  const isMaker = record.createdBy === gone._id && Boolean(record.createdByObject)
  if (!isMaker && !comments.some(isNamed)) return record
  return {
    ...record,
    ...(isMaker && { createdByObject: gone }),
    comments: comments.map((each) => (isNamed(each) ? { ...each, addedByObject: gone } : each)),
  }
}

/**
 * In histories, in notifications and between the messages of chats, the service's own sentences name who has done
 * something, and to whom. What people have written stays as it is.
 */
function removeFromSentences(store: Store, gone: CreatorRecord): void {
  const element = new RegExp(
    `(<entity type=\\\\"USER\\\\" id=\\\\"${gone._id}\\\\"[^>]*>)[^<]*`,
    'g',
  )
  for (const type of ['TASK_FEED_ITEM', 'NOTIFICATION', 'DISCUSSION_MESSAGE'] as const) {
    for (const item of store.all(type) as EntityRecord[]) {
      if (type === 'DISCUSSION_MESSAGE' && item.type !== 'NOTICE') continue
      const { text, data, user } = item
      const written = JSON.stringify({ text, data })
      const isOwn = item.createdBy === gone._id && Boolean(user)
      if (!isOwn && !written.includes(gone._id)) continue
      const renamed = JSON.parse(written.replace(element, `$1${gone.fullname}`))
      store.put(type, { ...item, ...renamed, ...(isOwn && { user: gone }) })
    }
  }
}
