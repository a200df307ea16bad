import { useCallback, useEffect, useRef, useState } from 'react'
import type { BatchKey, UploadFile, UploadListenerPayload } from '../upload/types'
import type { UploadManager } from '../upload/UploadManager'
import { eventTypes, type UploadStatus } from '../upload/uploadTypes'
import { type PendingAttachment, toPendingAttachment } from './pendingAttachments'

export interface DraftFiles {
  /** All of them, however far they are. */
  uploads: readonly PendingAttachment[]
  /** Those that have arrived. */
  done: readonly PendingAttachment[]
  isBusy: boolean
  add: (file: UploadFile) => void
  /** Also forgets one that has arrived. */
  remove: (uploadId: string) => void
  /** The text has gone with those that had arrived. The others stay for the one after it. */
  clearDone: () => void
}

/** The files of a text that is being written. They are given up when its composer closes. */
export function useDraftFiles(
  manager: UploadManager | null | undefined,
  { type, entityId, entityType }: BatchKey & { entityType: string },
): DraftFiles {
  const [uploads, setUploads] = useState<readonly PendingAttachment[]>([])
  const isClosed = useRef(false)
  useEffect(() => {
    if (!manager) return
    const show = (told: UploadListenerPayload) =>
      setUploads(told.uploads.map((upload) => toPendingAttachment(upload, type)))
    isClosed.current = false
    manager.addListener(type, entityId, eventTypes.PROGRESS, show)
    return () => {
      isClosed.current = true
      manager.removeListener(type, entityId, eventTypes.PROGRESS, show)
      manager.clearUploadBatch(type, entityId, entityType)
    }
  }, [manager, type, entityId, entityType])

  const remove = useCallback((uploadId: string) => manager?.cancelUpload(uploadId), [manager])
  const withStatus = (...statuses: UploadStatus[]) =>
    uploads.filter(({ pendingUpload }) => statuses.includes(pendingUpload._details.status))
  const done = withStatus('DONE')
  return {
    uploads,
    done,
    isBusy: withStatus('PENDING', 'UPLOADING').length > 0,
    add(file) {
      // Whoever picks files may have left meanwhile.
      if (!isClosed.current) manager?.queueUpload({ file, entityId, entityType, type })
    },
    remove,
    clearDone() {
      for (const { _id } of done) remove(_id)
    },
  }
}
