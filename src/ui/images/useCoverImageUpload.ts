import { useEffect, useState } from 'react'
import type { AttachmentDetails, UploadListener } from '../upload/types'
import type { UploadManager } from '../upload/UploadManager'

const TYPE = 'COVER_IMAGE'

/**
 * The cover image that is on its way to a task or a branch, also one that was picked on an earlier
 * visit. Null when there is none. The upload goes on without this view, and says itself when it has failed.
 */
export function useCoverImageUpload(
  manager: UploadManager | undefined,
  entityId: string,
): AttachmentDetails | null {
  const [upload, setUpload] = useState<AttachmentDetails | null>(null)
  useEffect(() => {
    const follow: UploadListener = ({ uploads: [first] }) => first && setUpload(first)
    const finish = () => setUpload(null)
    manager?.addListener(TYPE, entityId, 'PROGRESS', follow)
    manager?.addListener(TYPE, entityId, 'BATCH_DONE', finish)
    return () => {
      manager?.removeListener(TYPE, entityId, 'PROGRESS', follow)
      manager?.removeListener(TYPE, entityId, 'BATCH_DONE', finish)
      setUpload(null)
    }
  }, [manager, entityId])
  return upload
}
