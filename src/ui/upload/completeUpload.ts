import { log, logError } from '../../app/log'
import { Analytics } from '../../entities/Analytics'
import type { EntityAttributes } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { Patch } from '../../entities/patchEngine'
import { i18n } from '../../i18n/i18n'
import { getShownFileName } from '../../models/AttachmentFileUtils'
import { showAlert } from '../../platform/alerts'
import { hasBranchRight } from '../rights/branchRights'
import { hasTaskRight } from '../rights/taskRights'
import { addAttachments } from './addAttachments'
import type { UploadRecord } from './types'
import { findTarget, type UploadTarget } from './uploadTarget'
import { uploadStatuses } from './uploadTypes'

/** Whether the listeners of the batch are told that it is done, and whether it is then cleared. */
type Outcome = 'OPEN' | 'DONE' | 'DONE_AND_CLEARED'

/** Does what follows from a file that has ended, well or not. `uploads` is its whole batch. */
export function completeUpload(
  record: UploadRecord,
  uploads: UploadRecord[],
  entityManager: EntityManager,
): Outcome {
  switch (record.type) {
    case 'COVER_IMAGE':
      if (isRefused([record], 'update/coverImage', entityManager)) return 'DONE_AND_CLEARED'
      return setCoverImage(record, entityManager) ? 'DONE_AND_CLEARED' : 'DONE'
    case 'ENTITY_ATTACHMENT':
      if (isRefused(uploads, 'update/attachments/add', entityManager)) return 'DONE_AND_CLEARED'
      return addAttachments(uploads, entityManager) ? 'DONE_AND_CLEARED' : 'OPEN'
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
  uploads: UploadRecord[],
  right: 'update/coverImage' | 'update/attachments/add',
  entityManager: EntityManager,
): boolean {
  const done = uploads.filter(({ status }) => status === uploadStatuses.DONE)
  const target = done[0] && findTarget(done[0], entityManager)
  if (!target) return false
  const isAllowed =
    target.name === 'Task'
      ? hasTaskRight(target.entity, right, entityManager)
      : hasBranchRight(target.entity, right, entityManager)
  if (isAllowed) return false
  const names = done.map(({ filename }) => getShownFileName(filename)).join('\n')
  const reason = i18n.t("You don't have permission to perform this action.")
  showAlert({ title: i18n.t('Upload failed'), message: `${names}\n\n${reason}` })
  return true
}

const ACTION = 'Set Cover Image - From Image Upload'

/** Shows the uploaded picture on its task or branch. False when there is none any more. */
function setCoverImage(record: UploadRecord, entityManager: EntityManager): boolean {
  if (record.entityType !== 'TASK' && record.entityType !== 'PAPER_ITEM') {
    logError(new Error('Invalid entity type for cover image upload'))
  }
  const target = findTarget(record, entityManager)
  if (!target) log('UPLOAD: Nothing to put the cover image on', record.uploadId)
  if (!target || record.status !== uploadStatuses.DONE) return target !== undefined
  entityManager.updateEntity({ entity: target.entity, patches: buildPatches(target, record.url) })
  target.document?.updateLocalLastUpdatedValues(entityManager)
  if (target.isOnTemplate) Analytics.trackEvent('Templates', `${target.name} - ${ACTION}`)
  else Analytics.trackEvent(target.name, ACTION)
  return true
}

function buildPatches({ name, entity }: UploadTarget, largeUrl: string | undefined): Patch[] {
  const picture = { largeUrl, smallUrl: null }
  const patches = new PatchBuilder<EntityAttributes>()
  if (name === 'Task') {
    patches.update('coverImage', { ...picture, hideTaskName: entity.isNameHidden() })
  } else {
    // A branch shows one or the other.
    patches.update('sticker', null)
    const hideText = entity.get('coverImage')?.hideText ?? false
    patches.update('coverImage', { ...picture, hideText })
  }
  return patches.getPatches()
}
