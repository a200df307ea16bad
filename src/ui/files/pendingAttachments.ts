import type { AttachmentRecord } from '../../models/attributeTypes'
import type { AttachmentDetails } from '../upload/types'
import type { UploadType } from '../upload/uploadTypes'

/** A file that is on its way, as lists of attachments show it. */
export interface PendingAttachment extends AttachmentRecord {
  type: UploadType
  pendingUpload: AttachmentDetails
}

export const toPendingAttachment = (
  upload: AttachmentDetails,
  type: UploadType,
): PendingAttachment => ({
  _id: upload._id,
  addedBy: upload.addedBy,
  addedAt: upload.addedAt,
  filename: upload.filename,
  url: upload.url ?? '',
  filesize: upload.filesize,
  thumbnailUrl: null,
  type,
  pendingUpload: upload,
})

/** As its owner keeps it, once it has arrived. */
export const toAttachment = ({
  pendingUpload: _,
  ...upload
}: PendingAttachment): AttachmentRecord => ({ ...upload, type: 'UPLOAD' })
