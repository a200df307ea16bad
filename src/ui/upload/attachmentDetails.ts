import { i18n } from '../../i18n/i18n'
import { getShownFileName } from '../../models/files/AttachmentFileUtils'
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

/** For alerts. Phones give a picture that was cut out no name. */
export const getUploadName = ({ type, filename }: UploadRecord): string =>
  type === 'COVER_IMAGE' ? i18n.t('Cover Image') : getShownFileName(filename)

const RANKS: Record<string, number> = {
  DONE: 5,
  UPLOADING: 10,
  PENDING: 15,
  FILESIZE_TOO_LARGE: 20,
  FAILED: 25,
  ABORTED: 30,
}

const getRank = ({ _details }: AttachmentDetails): number => RANKS[_details.status] ?? 0

/** Finished files first, then those under way, then those that failed. */
export const sortUploads = (a: AttachmentDetails, b: AttachmentDetails): number =>
  getRank(a) - getRank(b)
