import { useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { IncomingShare } from '../../platform/incomingShares'
import { Dialog } from '../../ui/kit/Dialog'
import { DialogActions } from '../../ui/kit/DialogActions'
import { ListItem } from '../../ui/kit/ListItem'
import type { Navigation } from '../../ui/kit/screen/navigation'
import type { UploadManager } from '../../ui/upload/UploadManager'
import { NewTaskFromShareDialog } from './NewTaskFromShareDialog'
import { SharePages } from './SharePages'
import { getShareTitle } from './shareText'

interface IncomingShareDialogProps {
  incomingShare: IncomingShare
  isVisible?: boolean
  onClose: () => void
  getNavigation: () => Navigation | null
  uploadManager?: UploadManager
}

/** Shows what another app has handed over, and what can become of it. */
export function IncomingShareDialog({
  incomingShare,
  isVisible = false,
  onClose,
  getNavigation,
  uploadManager,
}: IncomingShareDialogProps) {
  const { t } = useTranslation()
  const [showNewTaskDialog, setShowNewTaskDialog] = useState(false)
  return (
    <Dialog isVisible={isVisible} title={getShareTitle(t, incomingShare)} onClose={onClose}>
      <SharePages {...incomingShare} />
      <ListItem
        title={t('Create a new task')}
        icon="plus"
        onPress={() => setShowNewTaskDialog(true)}
      />
      <DialogActions
        hasDivider
        actions={[{ id: 'cancel', label: t('CANCEL'), onPress: onClose }]}
      />
      {showNewTaskDialog && (
        <NewTaskFromShareDialog
          shareData={incomingShare.data}
          getNavigation={getNavigation}
          uploadManager={uploadManager}
          onClose={(isCreated) => {
            setShowNewTaskDialog(false)
            if (isCreated) onClose()
          }}
        />
      )}
    </Dialog>
  )
}
