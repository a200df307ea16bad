import { useEffect, useState } from 'react'
import { log } from '../../app/log'
import { type PendingAttachment, toPendingAttachment } from '../../ui/files/pendingAttachments'
import type { UploadListener, UploadRecord } from '../../ui/upload/types'
import type { UploadManager } from '../../ui/upload/UploadManager'

const TYPE = 'ENTITY_ATTACHMENT'

interface Lost {
  row: PendingAttachment
  record: UploadRecord
}

export interface TaskUploads {
  uploads: PendingAttachment[]
  cancel: (uploadId: string) => void
  retry: (uploadId: string) => void
}

/**
 * The files that are on their way to a task. The queue forgets those that failed as soon as the rest
 * of their batch is done; here they stay until the user sends them again or gives them up.
 */
export function useTaskUploads(manager: UploadManager | undefined, taskId: string): TaskUploads {
  const [running, setRunning] = useState<PendingAttachment[]>([])
  const [lost, setLost] = useState<Lost[]>([])

  useEffect(() => {
    const follow: UploadListener = ({ uploads }) =>
      setRunning(uploads.map((upload) => toPendingAttachment(upload, TYPE)))
    const finish: UploadListener = ({ uploads, failedUploads = [] }) => {
      log('TaskAttachments.onBatchDone')
      const failed = failedUploads.flatMap((record) => {
        const upload = uploads.find(({ _id }) => _id === record.uploadId)
        return upload ? [{ row: toPendingAttachment(upload, TYPE), record }] : []
      })
      setRunning([])
      setLost((held) => [...held, ...failed])
    }
    manager?.addListener(TYPE, taskId, 'BATCH_DONE', finish)
    manager?.addListener(TYPE, taskId, 'PROGRESS', follow)
    return () => {
      manager?.removeListener(TYPE, taskId, 'BATCH_DONE', finish)
      manager?.removeListener(TYPE, taskId, 'PROGRESS', follow)
    }
  }, [manager, taskId])

  const cancel = (uploadId: string) => {
    setRunning((held) => held.filter(({ _id }) => _id !== uploadId))
    setLost((held) => held.filter(({ row }) => row._id !== uploadId))
    manager?.cancelUpload(uploadId)
  }
  const retry = (uploadId: string) => {
    const forgotten = lost.find(({ row }) => row._id === uploadId)?.record
    const record = forgotten ?? manager?.getUpload(uploadId)
    // Before the old one goes: with it the batch might end.
    if (record) manager?.retryUpload(record)
    cancel(uploadId)
  }
  return { uploads: [...lost.map(({ row }) => row), ...running], cancel, retry }
}
