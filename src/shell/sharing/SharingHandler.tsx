import { useCallback, useEffect, useState } from 'react'
import { log } from '../../log'
import type { UserModel } from '../../models/people/UserModel'
import { type IncomingShare, incomingShares } from '../../platform/incomingShares'
import type { Navigation } from '../../ui/kit/screen/navigation'
import type { UploadManager } from '../../ui/upload/UploadManager'
import { IncomingShareDialog } from './IncomingShareDialog'

interface SharingHandlerProps {
  user: UserModel | null
  getNavigation: () => Navigation | null
  uploadManager?: UploadManager
}

const describe = ({ shareType, mimeType, data }: IncomingShare) =>
  `SharingHandler: Handling ${data.length} ${shareType} share${data.length > 1 ? 's' : ''} with type ${mimeType} (${data.map(({ type }) => type).join(', ')})`

/** The newest share that nobody has seen yet; one without entries is none. */
function usePendingShare() {
  const [pendingShare, setPendingShare] = useState<IncomingShare | null>(null)
  useEffect(() => {
    const handleShare = (share: IncomingShare | null) => {
      if (!share || share.data.length === 0) return
      log(describe(share))
      setPendingShare(share)
    }
    incomingShares
      .getInitialShare()
      .then(handleShare, (error) =>
        log('SharingHandler: the share that started the app could not be read', error),
      )
    return incomingShares.listen(handleShare)
  }, [])
  return [pendingShare, useCallback(() => setPendingShare(null), [])] as const
}

/**
 * Shows what other apps share into this one, once somebody is signed in who can make a task of it.
 */
export function SharingHandler({ user, getNavigation, uploadManager }: SharingHandlerProps) {
  const [pendingShare, forget] = usePendingShare()
  const [incomingShare, setIncomingShare] = useState<IncomingShare | null>(null)
  const isReady = Boolean(user) && !user?.isAnonUser()

  useEffect(() => {
    if (!pendingShare) return
    if (!isReady) {
      log('SharingHandler.handleShare: user is not authenticated, waiting')
      return
    }
    setIncomingShare(pendingShare)
    forget()
  }, [pendingShare, isReady, forget])

  if (!incomingShare || !isReady) return null
  return (
    <IncomingShareDialog
      incomingShare={incomingShare}
      isVisible
      onClose={() => setIncomingShare(null)}
      getNavigation={getNavigation}
      uploadManager={uploadManager}
    />
  )
}
