import { ServerTime } from '../../../api/serverTime'
import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { i18n } from '../../../i18n/i18n'
import { convertUnsplashToAttachment } from '../../../models/AttachmentFileUtils'
import type { AttachmentRecord } from '../../../models/attributeTypes'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardItemAttributes } from '../../../models/whiteboards/whiteboardItemAttributes'
import { nextTurn } from '../../../platform/turn'
import { findHeld } from '../../../ui/base/findHeld'
import type { PickedFile } from '../../../ui/files/FilePicker'
import type { Photo } from '../../../ui/images/readPhotos'
import { mayEditItem } from '../../../ui/rights/whiteboardRights'
import { awaitFiles, stopAwaiting } from '../../../ui/upload/awaitedFiles'
import { offerRetry } from '../../../ui/upload/offerRetry'
import type { AttachmentDetails, UploadListener } from '../../../ui/upload/types'
import type { UploadManager } from '../../../ui/upload/UploadManager'

interface Surroundings {
  entityManager: EntityManager
  uploadManager: UploadManager | undefined
}

const TYPE = 'UPLOAD'

const isPhoto = (file: PickedFile | Photo): file is Photo => 'id' in file

/**
 * Gives an item its files: photos of the web at once, the others when all of them have been uploaded, whether
 * or not the whiteboard is still shown then.
 */
export function attachFiles(
  item: ProjectBoardItemModel,
  files: readonly (PickedFile | Photo)[],
  surroundings: Surroundings,
): void {
  const { entityManager, uploadManager } = surroundings
  const added = { addedBy: entityManager.user?.id, addedAt: ServerTime.timestamp() }
  const photos = files.filter(isPhoto)
  addAttachments(
    item,
    photos.map((photo) => convertUnsplashToAttachment(photo, added)),
    entityManager,
  )
  const picked = files.filter((file): file is PickedFile => !isPhoto(file))
  if (!uploadManager || picked.length === 0) return
  const names = picked.map(({ name }) => name)
  awaitFiles(item, names, entityManager)
  followUploads(item, { entityManager, uploadManager })
  for (const file of picked) {
    uploadManager.queueAttachmentUpload({
      file,
      entityId: item.id,
      entityType: 'PROJECT_BOARD_ITEM',
    })
  }
}

function followUploads(
  item: ProjectBoardItemModel,
  surroundings: Surroundings & { uploadManager: UploadManager },
): void {
  const { entityManager, uploadManager } = surroundings
  const finish: UploadListener = ({ uploads, failedUploads = [] }) => {
    uploadManager.removeListener(TYPE, item.id, 'BATCH_DONE', finish)
    const done = uploads.filter(({ _details }) => _details.status === 'DONE')
    // The service has said so itself when a file is too large.
    const failed = failedUploads.filter(({ status }) => status === 'FAILED')
    addAttachments(item, done.map(toAttachment), entityManager)
    uploadManager.clearUploadBatch(TYPE, item.id, 'PROJECT_BOARD_ITEM')
    const retry = () =>
      nextTurn(() => {
        followUploads(item, surroundings)
        for (const upload of failed) uploadManager.retryUpload(upload)
      })
    const giveUp = () => stopAwaiting(item, entityManager)
    if (failed.length > 0 && findHeld(item, entityManager)) offerRetry(failed, retry, giveUp)
    else giveUp()
  }
  uploadManager.addListener(TYPE, item.id, 'BATCH_DONE', finish)
}

const toAttachment = ({ _details, ...record }: AttachmentDetails): AttachmentRecord => ({
  ...record,
  type: TYPE,
})

function addAttachments(
  item: ProjectBoardItemModel,
  records: readonly AttachmentRecord[],
  entityManager: EntityManager,
): void {
  const entity = findHeld(item, entityManager)
  if (!entity || records.length === 0) return
  // The right may have gone while the files were on their way.
  if (!mayEditItem(entity, 'edit', { entityManager, t: i18n.t })) return
  const patches = new PatchBuilder<ProjectBoardItemAttributes>()
  for (const record of records) patches.add('attachments', record)
  entityManager.updateEntity({ entity, patches: patches.getPatches() })
  // Whoever has asked for the picture already asks again.
  entity.trigger('change:version', entity)
}
