import { formatShortSize } from './formatShortSize'
import type { AttachmentDetails, UploadRecord } from './types'

export const toAttachmentDetails = (record: UploadRecord, userId: string): AttachmentDetails => ({
  _id: record.uploadId,
  type: record.type,
  addedAt: record.addedAt,
  addedBy: userId,
  filename: record.filename,
  url: record.url,
  filesize: record.file.size,
  _details: {
    totalSize: formatShortSize(record.file.size),
    loadedSize: formatShortSize(record.loadedSize),
    percentComplete: Math.floor(record.percentComplete),
    status: record.status,
    uploadByteLimit: record.uploadByteLimit,
  },
})
