import { keepDraft, listDrafts, readDraft } from '../../app/drafts'
import type { EntityManager } from '../../entities/EntityManager'
import type { PendingAttachment } from '../files/pendingAttachments'
import { keepUpload } from './keptUploads'
import type { UploadRecord } from './types'
import { createUpload } from './UploadRecords'

/** What had arrived for a text, or the name of what was on its way to a whiteboard. */
type OlderUpload = PendingAttachment | string

/** Earlier versions of the app kept all files of a text, or of an element of a whiteboard, together. */
const OLDER_PLACE = /^(?:files|awaited):(.+)/

export function takeOverOlderUploads(entityManager: EntityManager): void {
  const userId = entityManager.user?.id ?? ''
  for (const place of listDrafts(userId)) {
    const [, entityId] = OLDER_PLACE.exec(place) ?? []
    if (!entityId) continue
    const uploads = readDraft<OlderUpload[]>(userId, place) ?? []
    for (const upload of uploads) keepUpload(readOlder(upload, entityId), entityManager)
    keepDraft(userId, place, null)
  }
}

function readOlder(upload: OlderUpload, entityId: string): UploadRecord {
  if (typeof upload === 'string') {
    const file = { name: upload, size: 0 }
    return createUpload({ entityId, entityType: 'PROJECT_BOARD_ITEM', type: 'UPLOAD', file })
  }
  const { _id: uploadId, type, filename: name, filesize: size = 0, url } = upload
  const entityType = type === 'UPLOAD' ? 'DISCUSSION' : 'TASK'
  const record = createUpload({ entityId, entityType, type, file: { name, size } })
  return { ...record, uploadId, url, status: 'DONE' }
}
