import { useEffect, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { showAlert } from '../../platform/alerts'
import type { AttachmentDetails, UploadListener } from '../upload/types'
import type { UploadManager } from '../upload/UploadManager'

const TYPE = 'COVER_IMAGE'

/**
 * The cover image that is on its way to a task or a branch, also one that was picked on an earlier
 * visit. Null when there is none. The upload goes on without this view.
 */
export function useCoverImageUpload(
  manager: UploadManager | undefined,
  entityId: string,
): AttachmentDetails | null {
  const { t } = useTranslation()
  const [upload, setUpload] = useState<AttachmentDetails | null>(null)
  useEffect(() => {
    const follow: UploadListener = ({ uploads: [first] }) => first && setUpload(first)
    const finish: UploadListener = ({ failedUploads: [failed] = [] }) => {
      setUpload(null)
      // The service has said so itself when a file is too large, and will say so again.
      if (!failed || failed.status === 'FILESIZE_TOO_LARGE') return
      showAlert({
        title: t('Upload failed'),
        message: t(
          'The cover image could not be uploaded. Please check your internet connection and try again.',
        ),
        buttons: [
          { text: t('CANCEL'), style: 'cancel' },
          { text: t('RETRY'), onPress: () => manager?.retryUpload(failed) },
        ],
        dismissable: true,
      })
    }
    manager?.addListener(TYPE, entityId, 'PROGRESS', follow)
    manager?.addListener(TYPE, entityId, 'BATCH_DONE', finish)
    return () => {
      manager?.removeListener(TYPE, entityId, 'PROGRESS', follow)
      manager?.removeListener(TYPE, entityId, 'BATCH_DONE', finish)
      setUpload(null)
    }
  }, [manager, entityId, t])
  return upload
}
