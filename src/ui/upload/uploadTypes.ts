import { enumeration } from '../../models/enumeration'

export const uploadTypes = enumeration(
  'COMMENT_ATTACHMENT',
  'COVER_IMAGE',
  'DATABASE_DUMP',
  'ENTITY_ATTACHMENT',
  'DISCUSSION_ATTACHMENT',
  'DISCUSSION_AVATAR',
  'UPLOAD',
)

export const uploadStatuses = enumeration(
  'PENDING',
  'UPLOADING',
  'DONE',
  'FAILED',
  'FILESIZE_TOO_LARGE',
  'ABORTED',
)

export const eventTypes = enumeration('PROGRESS', 'BATCH_DONE')

export type UploadType = keyof typeof uploadTypes
export type UploadStatus = keyof typeof uploadStatuses
export type UploadEventType = keyof typeof eventTypes

const LOST: readonly UploadStatus[] = ['ABORTED', 'FAILED', 'FILESIZE_TOO_LARGE']

/** Whether the file won't arrive, whatever the others of its batch do. */
export const isLostUpload = (status: UploadStatus): boolean => LOST.includes(status)
