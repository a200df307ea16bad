import type { CommentRecord, CreatorRecord } from '../../src/models/attributeTypes'
import type { DiscussionNoticeData } from '../../src/models/chats/messageAttributes'
import { hasLeft, isMember } from '../access/memberships'
import type { Context } from '../context'
import { describeCreator } from '../entities/creator'
import type { EntityRecord, UserRecord } from '../entities/records'
import type { Store } from '../store/Store'
import { getNoticeText, getNotificationText } from '../texts'

/**
 * What carries people's names with it, for readers who know nothing else of them, once somebody is gone. They are given
 * as they were.
 */
export function removeName({ store }: Context, { _id, fullname }: UserRecord): void {
  const gone = describeCreator(store.get('USER', _id))
  if (!gone) return
  for (const type of ['TASK', 'PAPER_ITEM', 'PROJECT_BOARD_ITEM'] as const) {
    for (const record of store.all(type)) {
      const named = renameWriters(record, gone)
      if (named !== record) store.put(type, named as never)
    }
  }
  removeFromSentences(store, gone)
  removeFromLists(store, gone, fullname)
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

/** Names that stand without ids: those of who congratulates, and those after whom a chat is called. */
const nameLists = new Set(['congratsUserNames', 'memberNames', 'memberName'])

/** Only where the person was: others may have the same name. */
function removeFromLists(store: Store, { _id, fullname }: CreatorRecord, formerName: string): void {
  const rename = (name: unknown) => (name === formerName ? fullname : name)
  const renameAll = (data: object) =>
    JSON.parse(JSON.stringify(data), (key, value) => {
      if (!nameLists.has(key)) return value
      return Array.isArray(value) ? value.map(rename) : rename(value)
    })
  const wasIn = (chatId: unknown) => {
    const chat = store.get('DISCUSSION', chatId as string | undefined)
    return chat !== undefined && (isMember(chat, _id) || hasLeft(store, chat._id, _id))
  }
  for (const item of store.all('NOTIFICATION')) {
    const { congratsUserIds, discussionId } = item.data
    const hasCongratulated = Array.isArray(congratsUserIds) && congratsUserIds.includes(_id)
    if (!hasCongratulated && !wasIn(discussionId)) continue
    const data = renameAll(item.data)
    const { language = 'en' } = store.get('USER', item.userId) ?? {}
    store.put('NOTIFICATION', {
      ...item,
      data,
      text: getNotificationText(item.type, data, language),
    })
  }
  for (const message of store.all('DISCUSSION_MESSAGE')) {
    if (message.type !== 'NOTICE' || !wasIn(message.discussionId)) continue
    const data = renameAll(message.data as DiscussionNoticeData)
    store.put('DISCUSSION_MESSAGE', { ...message, data, text: getNoticeText(data) })
  }
}
