import type { Patch } from '../../src/entities/patchEngine'
import type { ChatRecord, EntityRecord } from '../entities/records'

type Fields = Record<string, unknown>

/** What the service notes about a chat, or fixes when it begins. */
const decidedElsewhere = new Set([
  'type',
  'parentId',
  'lastDiscussionMessageCreatedAt',
  'lastSeenDiscussionMessageCreatedAts',
])

/**
 * Members name a group chat and take people out of it; they come in by invitation. All other chats have
 * nothing to change but their files, and everyone takes back only their own.
 */
export function mayPatchChat(
  chat: ChatRecord,
  { op, path, value, _p0 }: Patch,
  userId: string,
): boolean {
  const attribute = path.split('/')[1] ?? ''
  if (decidedElsewhere.has(attribute)) return false
  if (attribute === 'attachments') {
    const files = chat.attachments as { _id: string; addedBy: string }[]
    const file = files.find(({ _id }) => _id === _p0?.matchObject?._id)
    if (op === 'ADD') return ((value as Fields | null)?.addedBy ?? userId) === userId
    return op === 'REMOVE' && (!file || file.addedBy === userId)
  }
  if (chat.type !== 'MULTI_USER') return false
  if (attribute === 'deleted') return chat.createdBy === userId
  return attribute !== 'members' || op === 'REMOVE'
}

/** People change what they have said themselves, not where it stands. Notices stay as they are. */
export function mayPatchMessage(message: EntityRecord, { path }: Patch, userId: string): boolean {
  const isFixed = ['/type', '/discussionId'].includes(path)
  return message.createdBy === userId && message.type === 'USER' && !isFixed
}
