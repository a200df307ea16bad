import type { Patch } from '../../src/entities/patchEngine'
import type { ChatRecord } from '../entities/records'

/** What the service notes about a chat, or fixes when it begins. */
const decidedElsewhere = new Set([
  'type',
  'parentId',
  'lastDiscussionMessageCreatedAt',
  'lastSeenDiscussionMessageCreatedAts',
])

/**
 * Members name a group chat and take people out of it; they come in by invitation. The chat of a
 * document has nothing to change but its files, and everyone takes back only their own.
 */
export function mayPatchChat(chat: ChatRecord, { op, path, _p0 }: Patch, userId: string): boolean {
  const attribute = path.split('/')[1] ?? ''
  if (decidedElsewhere.has(attribute)) return false
  if (attribute === 'attachments') {
    const files = chat.attachments as { _id: string; addedBy: string }[]
    const file = files.find(({ _id }) => _id === _p0?.matchObject?._id)
    return op === 'ADD' || (op === 'REMOVE' && (!file || file.addedBy === userId))
  }
  if (chat.parentId) return false
  if (attribute === 'deleted') return chat.createdBy === userId
  return attribute !== 'members' || op === 'REMOVE'
}
