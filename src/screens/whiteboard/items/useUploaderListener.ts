import { useCallback, useSyncExternalStore } from 'react'
import { useUploadManager } from '../../../ui/upload/UploadManagerContext'

/** Whether files for this item are on their way. */
export function useUploaderListener(itemId: string): { loading: boolean } {
  const manager = useUploadManager()
  const subscribe = useCallback(
    (update: () => void) => {
      manager?.addListener('UPLOAD', itemId, 'PROGRESS', update)
      manager?.addListener('UPLOAD', itemId, 'BATCH_DONE', update)
      return () => {
        manager?.removeListener('UPLOAD', itemId, 'PROGRESS', update)
        manager?.removeListener('UPLOAD', itemId, 'BATCH_DONE', update)
      }
    },
    [manager, itemId],
  )
  const isLoading = () => {
    const uploads = manager?.getLinkedUploads({ type: 'UPLOAD', entityId: itemId }) ?? []
    return uploads.some(({ status }) => status === 'PENDING' || status === 'UPLOADING')
  }
  return { loading: useSyncExternalStore(subscribe, isLoading) }
}
