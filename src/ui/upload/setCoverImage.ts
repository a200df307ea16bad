import { Analytics } from '../../entities/Analytics'
import type { EntityAttributes } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { Patch } from '../../entities/patchEngine'
import { log, logError } from '../../log'
import { tellOfRefusedFiles } from '../../models/files/tellOfRefusedFiles'
import { getUploadName } from './attachmentDetails'
import { forgetUploads, hasArrived } from './keptUploads'
import type { UploadRecord } from './types'
import { type DocumentTarget, findTarget } from './uploadTarget'

const ACTION = 'Set Cover Image - From Image Upload'

/** Shows the uploaded picture on its task or branch. False when there is none any more. */
export function setCoverImage(record: UploadRecord, entityManager: EntityManager): boolean {
  if (record.entityType !== 'TASK' && record.entityType !== 'PAPER_ITEM') {
    logError(new Error('Invalid entity type for cover image upload'))
    return false
  }
  const target = findTarget(record, entityManager) as DocumentTarget | undefined
  if (!target) log('UPLOAD: Nothing to put the cover image on', record.uploadId)
  if (!target || !hasArrived(record)) return target !== undefined
  entityManager.updateEntity({
    entity: target.entity,
    patches: buildPatches(target, record.url),
    processedCallback(status = 200) {
      forgetUploads([record], entityManager)
      if (status !== 200) tellOfRefusedFiles([getUploadName(record)])
    },
  })
  target.document?.updateLocalLastUpdatedValues(entityManager)
  if (target.isOnTemplate) Analytics.trackEvent('Templates', `${target.name} - ${ACTION}`)
  else Analytics.trackEvent(target.name, ACTION)
  return true
}

function buildPatches({ name, entity }: DocumentTarget, largeUrl: string | undefined): Patch[] {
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
