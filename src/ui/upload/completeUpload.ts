import type { EntityManager } from '../../entities/EntityManager'
import { addAttachments } from './addAttachments'
import { setCoverImage } from './setCoverImage'
import type { UploadRecord } from './types'

/** Whether the listeners of the batch are told that it is done, and whether it is then cleared. */
type Outcome = 'OPEN' | 'DONE' | 'DONE_AND_CLEARED'

/** Does what follows from a file that has ended, well or not. `uploads` is its whole batch. */
export function completeUpload(
  em: EntityManager,
  record: UploadRecord,
  uploads: UploadRecord[],
): Outcome {
  switch (record.type) {
    case 'COVER_IMAGE':
      return setCoverImage(em, record) ? 'DONE_AND_CLEARED' : 'DONE'
    case 'ENTITY_ATTACHMENT':
      return addAttachments(em, uploads) ? 'DONE_AND_CLEARED' : 'OPEN'
    case 'DATABASE_DUMP':
    case 'DISCUSSION_AVATAR':
      return 'DONE_AND_CLEARED'
    // The view that queued these attaches them, and clears the batch.
    case 'COMMENT_ATTACHMENT':
    case 'UPLOAD':
      return 'DONE'
    case 'DISCUSSION_ATTACHMENT':
      return 'OPEN'
  }
}
