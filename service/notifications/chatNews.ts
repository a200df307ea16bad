import { getReaders } from '../access/readers'
import type { Context } from '../context'
import { compareLists } from '../entities/compareLists'
import { userXml } from '../entities/markup'
import type { ChatMessageRecord, ChatRecord } from '../entities/records'
import type { Change } from '../sync/changes'
import { getChatData, getNameData } from './chatNames'
import { getUploads } from './chatNotices'
import { notify } from './notify'

type Data = Record<string, unknown>

type Tell = (
  userIds: Iterable<string | null>,
  event: string,
  more?: (readerId: string) => Data,
) => void

/** So many files a notification names at most; the newest ones stay. */
const MAX_FILES = 50

/** Members hear what happens to their chat, apart from what is written there. */
export function tellChatMembers(context: Context, change: Change): void {
  const { type, before, after, author } = change
  const { store } = context
  if (type !== 'DISCUSSION' || after.deleted || !store.get('USER', author.userId)) return
  const chat = after as ChatRecord
  const tell: Tell = (userIds, event, more) => {
    const userKey = event === 'MEMBER_ADDED' ? 'addedByUserEntityXml' : 'sourceUserEntityXml'
    for (const id of userIds) {
      if (!id || id === author.userId) continue
      const source = { type: event, [userKey]: userXml(store, author.userId) }
      const data = { ...source, ...getChatData(store, chat, id), ...more?.(id) }
      notify(context, [id], { type, data }, joinNews)
    }
  }
  if (before) tellChanges(context, before as ChatRecord, chat, tell)
  else if (chat.type === 'MULTI_USER') tell(chat.members.map(getUserId), 'CREATED')
}

const joinNews = (held: Data, latest: Data): Data => {
  const [old, added] = [held.attachmentIds, latest.attachmentIds]
  return Array.isArray(old) && Array.isArray(added)
    ? { ...latest, attachmentIds: [...old, ...added].slice(-MAX_FILES) }
    : latest
}

const getUserId = ({ userId }: { userId: string | null }) => userId

function tellChanges({ store }: Context, old: ChatRecord, chat: ChatRecord, tell: Tell): void {
  const { added, removed } = compareLists(old.members, chat.members, getUserId)
  tell(removed.map(getUserId), 'MEMBER_REMOVED')
  tell(added.map(getUserId), 'MEMBER_ADDED')
  const readers = getReaders(store, 'DISCUSSION', chat)
  for (const { userId } of added) readers.delete(userId ?? '')
  if ((old.name ?? null) !== (chat.name ?? null)) {
    tell(readers, 'NAME_UPDATED', (id) => ({ oldDiscussionNameData: getNameData(store, old, id) }))
  }
  const attachmentIds = getUploads(old, chat)
  if (attachmentIds.length > 0) tell(readers, 'ATTACHMENT_ADDED', () => ({ attachmentIds }))
}

/** Whoever a chat message mentions hears of it at once. */
export function tellMentionedInChats(context: Context, { type, before, after }: Change): void {
  if (type !== 'DISCUSSION_MESSAGE' || before) return
  const { store } = context
  const message = after as ChatMessageRecord
  const chat = store.get('DISCUSSION', message.discussionId)
  if (!chat) return
  const readers = getReaders(store, 'DISCUSSION_MESSAGE', message)
  for (const id of new Set(message.notifiedUsers.map(getUserId))) {
    if (!id || id === message.createdBy || !readers.has(id)) continue
    const data = {
      ...getChatData(store, chat, id),
      discussionMessageId: message._id,
      userEntityXml: userXml(store, message.createdBy),
    }
    notify(context, [id], { type: 'DISCUSSION_MENTION', data })
  }
}
