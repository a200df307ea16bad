import { useUploadManager } from '../upload/UploadManagerContext'
import type { PendingAttachment } from './pendingAttachments'

/** Sends a file again; nothing for one that hasn't failed. */
export function useRetry(
  upload: PendingAttachment | null,
  onRetry?: (uploadId: string) => void,
): (() => void) | undefined {
  const manager = useUploadManager()
  if (upload?.pendingUpload._details.status !== 'FAILED') return undefined
  if (onRetry) return () => onRetry(upload._id)
  const record = manager?.getUpload(upload._id)
  if (!manager || !record) return undefined
  return () => {
    manager.retryUpload(record)
    manager.cancelUpload(record.uploadId)
  }
}
