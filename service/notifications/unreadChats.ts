import { getReaders } from '../access/readers'
import type { Context } from '../context'
import type { ChatMessageRecord, ChatRecord, UserRecord } from '../entities/records'
import { DAY } from '../entities/wallTime'
import { getSubject, indexes } from '../store/indexes'
import { amend } from '../sync/amend'
import type { Change } from '../sync/changes'
import { getChatData } from './chatNames'
import { findOpen, notify } from './notify'

/** How long a message waits for its readers before they are told that it is there. */
const PATIENCE = 5 * 60_000

/** Older ones are left alone. */
const RECENT = 7 * DAY

const type = 'UNREAD_DISCUSSION'

/** Tells people of chats that have been waiting for them; gives the time to look again. */
export function tellUnreadChats(context: Context): number {
  const { store, clock } = context
  const now = clock.now()
  let next = Number.POSITIVE_INFINITY
  for (const chat of store.all('DISCUSSION')) {
    const time = Date.parse(chat.lastDiscussionMessageCreatedAt ?? '') + PATIENCE
    if (time > now) next = Math.min(next, time)
    if (chat.deleted || !(time <= now && time > now - RECENT)) continue
    for (const userId of getReaders(store, 'DISCUSSION', chat)) {
      if (!isWaiting(context, chat, store.get('USER', userId))) continue
      notify(context, [userId], { type, data: getChatData(store, chat, userId) }, joinData)
    }
  }
  return next
}

const joinData = (_held: object, added: Record<string, unknown>) => added

function isWaiting({ store }: Context, chat: ChatRecord, user: UserRecord | undefined): boolean {
  if (!user) return false
  const last = chat.lastDiscussionMessageCreatedAt ?? ''
  const seen = user.discussions[chat._id]?.lastSeenDiscussionMessageCreatedAt ?? ''
  if (seen >= last) return false
  const subject = getSubject({ userId: user._id, type, data: { discussionId: chat._id } })
  const told = store.find(indexes.notificationsBySubject, subject)
  if (told.some(({ timestamp }) => timestamp >= last)) return false
  const isNew = (message: ChatMessageRecord) =>
    message.type === 'USER' &&
    !message.deleted &&
    message.createdBy !== user._id &&
    message.createdAt > seen
  return store
    .find(indexes.messagesOfChat, chat._id)
    .some((message) => isNew(message) && !store.get('WITHHELD', message._id))
}

export function watchChats({ alarm }: Context, { type, before, after }: Change): void {
  if (type === 'DISCUSSION_MESSAGE' && !before) {
    alarm.setFor(Date.parse(after.createdAt) + PATIENCE)
  }
}

/** Whoever has read a chat needs no notification of it any more. */
export function dismissReadChats(context: Context, { type: changed, before, after }: Change): void {
  if (changed !== 'USER' || !before || before.discussions === after.discussions) return
  const { store } = context
  const old = (before as UserRecord).discussions
  for (const [discussionId, state] of Object.entries((after as UserRecord).discussions)) {
    const seen = state?.lastSeenDiscussionMessageCreatedAt ?? ''
    const last = store.get('DISCUSSION', discussionId)?.lastDiscussionMessageCreatedAt ?? ''
    if (old[discussionId] === state || seen < last) continue
    dismissUnreadChat(context, after._id, discussionId)
  }
}

export function dismissUnreadChat(context: Context, userId: string, discussionId: string): void {
  const open = findOpen(context.store, userId, { type, data: { discussionId } })
  if (open) amend(context, 'NOTIFICATION', open._id, { dismissed: true })
}
