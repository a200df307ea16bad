import { useEffect, useRef, useState } from 'react'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { type PendingAttachment, toPendingAttachment } from '../files/pendingAttachments'
import type { UploadFile, UploadListenerPayload } from '../upload/types'
import type { UploadManager } from '../upload/UploadManager'
import { eventTypes, uploadTypes } from '../upload/uploadTypes'

const TYPE = uploadTypes.COMMENT_ATTACHMENT
const ENTITY_TYPE = 'TASK'

/** The files of the next comment. They are given up when the composer closes. */
export function useCommentUploads(task: TaskModel, manager: UploadManager | null | undefined) {
  const { id: entityId } = task
  const [uploads, setUploads] = useState<readonly PendingAttachment[]>([])
  useEffect(() => {
    if (!manager) return
    const show = (told: UploadListenerPayload) =>
      setUploads(told.uploads.map((upload) => toPendingAttachment(upload, TYPE)))
    manager.addListener(TYPE, entityId, eventTypes.PROGRESS, show)
    return () => manager.removeListener(TYPE, entityId, eventTypes.PROGRESS, show)
  }, [manager, entityId])

  const clear = () => {
    manager?.clearUploadBatch(TYPE, entityId, ENTITY_TYPE)
    setUploads([])
  }
  const isClosed = useClosing(clear)

  const withStatus = (...statuses: string[]) =>
    uploads.filter(({ pendingUpload }) => statuses.includes(pendingUpload._details.status))
  return {
    uploads,
    done: withStatus('DONE'),
    isBusy: withStatus('PENDING', 'UPLOADING').length > 0,
    add(file: UploadFile): void {
      // Whoever picks files may have left meanwhile.
      if (isClosed.current) return
      manager?.queueCommentAttachmentUpload({ file, entityId, entityType: ENTITY_TYPE })
    },
    remove: (uploadId: string): void => manager?.cancelUpload(uploadId),
    clear,
  }
}

/** Runs the newest of these functions when the view closes. */
function useClosing(close: () => void) {
  const latest = useRef(close)
  const isClosed = useRef(false)
  useEffect(() => {
    latest.current = close
  })
  useEffect(() => {
    isClosed.current = false
    return () => {
      isClosed.current = true
      latest.current()
    }
  }, [])
  return isClosed
}
