import type { AttachmentRecord } from '../../models/attributeTypes'
import type { UploadStatus, UploadType } from './uploadTypes'

/** A file as a picker gives it. In a browser a `File` will do as well. */
export interface UploadFile {
  uri?: string
  path?: string
  name?: string | null
  filename?: string | null
  type?: string | null
  mime?: string | null
  size: number
}

export interface UploadOptions {
  entityId: string
  /** The entity manager's name for the type. */
  entityType: string
  file: UploadFile
}

/** All files of one type for one entity end together. */
export interface BatchKey {
  type: UploadType
  entityId: string
}

export interface UploadRecord extends BatchKey, UploadOptions {
  uploadId: string
  addedAt: string
  /** A file without a name gets one for good when it is queued. */
  filename: string
  status: UploadStatus
  /** From 0 to 1. */
  progress: number
  percentComplete: number
  loadedSize: number
  /** A secret: whoever knows it can write the file. */
  authorizedUrl?: string
  url?: string
  uploadByteLimit?: number
}

/** An upload as lists of attachments show it. */
export interface AttachmentDetails extends AttachmentRecord {
  filename: string
  _details: {
    totalSize: string
    loadedSize: string
    percentComplete: number
    status: UploadStatus
    uploadByteLimit?: number
  }
}

export interface UploadListenerPayload {
  uploads: AttachmentDetails[]
  /** Only when the batch is done. A view may hand one back to `retryUpload`. */
  failedUploads?: UploadRecord[]
}

export type UploadListener = (payload: UploadListenerPayload) => void
