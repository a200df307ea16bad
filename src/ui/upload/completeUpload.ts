import type { EntityManager } from '../../entities/EntityManager'
import { tellOfRefusedFiles } from '../../models/files/tellOfRefusedFiles'
import { hasBranchRight } from '../rights/branchRights'
import { hasTaskRight } from '../rights/taskRights'
import { hasItemRight } from '../rights/whiteboardRights'
import { addAttachments } from './addAttachments'
import { getUploadName } from './attachmentDetails'
import { forgetUploads, hasArrived } from './keptUploads'
import { setCoverImage } from './setCoverImage'
import type { UploadRecord } from './types'
import { findTarget, type UploadTarget } from './uploadTarget'

/** Whether the listeners of the batch are told that it is done, and whether it is then cleared. */
type Outcome = 'OPEN' | 'DONE' | 'DONE_AND_CLEARED'

/** Does what follows from a file that has ended, well or not. `uploads` is its whole batch. */
export function completeUpload(
  record: UploadRecord,
  uploads: UploadRecord[],
  entityManager: EntityManager,
): Outcome {
  if (isForText(record)) return 'DONE'
  switch (record.type) {
    case 'COVER_IMAGE':
      if (isRefused([record], 'update/coverImage', entityManager)) return 'DONE_AND_CLEARED'
      return setCoverImage(record, entityManager) ? 'DONE_AND_CLEARED' : 'DONE'
    case 'ENTITY_ATTACHMENT':
    case 'UPLOAD':
      if (isRefused(uploads, 'update/attachments/add', entityManager)) return 'DONE_AND_CLEARED'
      return addAttachments(uploads, entityManager) ? 'DONE_AND_CLEARED' : 'OPEN'
    case 'DATABASE_DUMP':
    case 'DISCUSSION_AVATAR':
      return 'DONE_AND_CLEARED'
    default:
      return 'OPEN'
  }
}

/** The composer that queued these sends them along with its text, and clears the batch. */
export const isForText = ({ type, entityType }: UploadRecord): boolean =>
  type === 'COMMENT_ATTACHMENT' || (type === 'UPLOAD' && entityType !== 'PROJECT_BOARD_ITEM')

type Right = 'update/coverImage' | 'update/attachments/add'

/**
 * By the time that files have arrived, the right to add them may have gone. Sent all the same, they would make
 * the client load everything anew.
 */
function isRefused(uploads: UploadRecord[], right: Right, entityManager: EntityManager): boolean {
  const done = uploads.filter(hasArrived)
  const target = done[0] && findTarget(done[0], entityManager)
  if (!target || mayChange(target, right, entityManager)) return false
  tellOfRefusedFiles(done.map(getUploadName))
  forgetUploads(done, entityManager)
  return true
}

function mayChange(target: UploadTarget, right: Right, entityManager: EntityManager): boolean {
  switch (target.name) {
    case 'Task':
      return hasTaskRight(target.entity, right, entityManager)
    case 'Paper Item':
      return hasBranchRight(target.entity, right, entityManager)
    case 'Whiteboard Item':
      return hasItemRight(target.entity, 'edit', entityManager)
  }
}
