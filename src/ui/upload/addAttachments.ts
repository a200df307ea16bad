import { ServerTime } from '../../api/serverTime'
import { log } from '../../app/log'
import { Analytics } from '../../entities/Analytics'
import type { EntityAttributes } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { Tracking } from '../../entities/Tracking'
import { PaperItemModel } from '../../models/maps/PaperItemModel'
import { TaskModel } from '../../models/tasks/TaskModel'
import { newId } from '../../platform/random'
import type { UploadRecord } from './types'
import { findTarget, type UploadTarget } from './uploadTarget'
import { uploadStatuses } from './uploadTypes'

/**
 * Attaches a whole batch to its task or branch with one change, in the order in which the files
 * were picked. On a task a comment lists them. False when there is nothing to attach them to.
 */
export function addAttachments(uploads: UploadRecord[], entityManager: EntityManager): boolean {
  const target = uploads[0] && findTarget(uploads[0], entityManager)
  if (!target) {
    log('UPLOAD: Nothing to attach the files to', uploads[0]?.uploadId)
    return false
  }
  const done = uploads.filter(({ status }) => status === uploadStatuses.DONE)
  if (done.length > 0) attach(target, done, entityManager)
  else log('UPLOAD: No successful uploads, skipping patch')
  return true
}

function attach(
  { name, entity, document }: UploadTarget,
  done: UploadRecord[],
  entityManager: EntityManager,
) {
  const { UPLOAD: type } = (name === 'Task' ? TaskModel : PaperItemModel).AttachmentTypes
  const added = { addedBy: entityManager.user?.id, addedAt: ServerTime.timestamp() }
  const patches = new PatchBuilder<EntityAttributes>()
  for (const { uploadId: _id, filename, url, file } of done) {
    patches.add('attachments', { _id, ...added, filename, url, filesize: file.size, type })
    Analytics.trackEvent(name, 'Attach File')
    Tracking.track('attachment uploaded', { source: type })
    Tracking.increment('#attachments uploaded')
  }
  if (name === 'Task') {
    const attachments = done.map(({ uploadId }) => ({ attachmentId: uploadId }))
    patches.add('comments', { _id: newId(), ...added, notifiedUsers: [], attachments, text: '' })
  }
  entityManager.updateEntity({ entity, patches: patches.getPatches() })
  document?.updateLocalLastUpdatedValues(entityManager)
}
