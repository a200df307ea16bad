import type { EntityManager } from '../../entities/EntityManager'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alerts'
import { hasBranchRight } from '../rights/branchRights'
import { hasTaskRight } from '../rights/taskRights'
import { addAttachments } from './addAttachments'
import { setCoverImage } from './setCoverImage'
import type { UploadRecord } from './types'
import { findTarget } from './uploadTarget'
import { uploadStatuses } from './uploadTypes'

/** Whether the listeners of the batch are told that it is done, and whether it is then cleared. */
type Outcome = 'OPEN' | 'DONE' | 'DONE_AND_CLEARED'

/** Does what follows from a file that has ended, well or not. `uploads` is its whole batch. */
export function completeUpload(
  entityManager: EntityManager,
  record: UploadRecord,
  uploads: UploadRecord[],
): Outcome {
  switch (record.type) {
    case 'COVER_IMAGE':
      if (isRefused(entityManager, [record], 'update/coverImage')) return 'DONE_AND_CLEARED'
      return setCoverImage(entityManager, record) ? 'DONE_AND_CLEARED' : 'DONE'
    case 'ENTITY_ATTACHMENT':
      if (isRefused(entityManager, uploads, 'update/attachments/add')) return 'DONE_AND_CLEARED'
      return addAttachments(entityManager, uploads) ? 'DONE_AND_CLEARED' : 'OPEN'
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

/**
 * By the time that files have arrived, the right to add them may have gone. Sent all the same, they would make
 * the client load everything anew.
 */
function isRefused(
  entityManager: EntityManager,
  uploads: UploadRecord[],
  right: 'update/coverImage' | 'update/attachments/add',
): boolean {
  const done = uploads.filter(({ status }) => status === uploadStatuses.DONE)
  const target = done[0] && findTarget(entityManager, done[0])
  if (!target) return false
  const isAllowed =
    target.name === 'Task'
      ? hasTaskRight(target.entity, right, entityManager)
      : hasBranchRight(target.entity, right, { entityManager: entityManager })
  if (isAllowed) return false
  const names = done.map(({ filename }) => filename).join('\n')
  const reason = i18n.t("You don't have permission to perform this action.")
  showAlert({ title: i18n.t('Upload failed'), message: `${names}\n\n${reason}` })
  return true
}
