import { ServerTime } from '../../api/serverTime'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { Patch } from '../../entities/patchEngine'
import type { CommentRecord } from '../../models/attributeTypes'
import type { TaskAttributes } from '../../models/tasks/taskAttributes'
import { newId } from '../../platform/random'
import { type PendingAttachment, toAttachment } from '../files/pendingAttachments'
import type { WrittenMentions } from '../mentions/writeMentions'

interface WrittenComment extends WrittenMentions {
  addedBy: string
  /** Those that have arrived. */
  uploads: readonly PendingAttachment[]
}

/** A new comment, and the change that brings it to its task: first its files, then itself. */
export function buildComment({ addedBy, uploads, notifiedUsers, text }: WrittenComment): {
  comment: CommentRecord
  patches: Patch[]
} {
  const comment = {
    _id: newId(),
    addedBy,
    addedAt: ServerTime.timestamp(),
    notifiedUsers,
    attachments: uploads.map(({ _id }) => ({ attachmentId: _id })),
    text,
  }
  const patches = new PatchBuilder<TaskAttributes>()
  for (const upload of uploads) patches.add('attachments', toAttachment(upload))
  return { comment, patches: patches.add('comments', comment).getPatches() }
}
