import { type ReactNode, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { AttachmentRecord } from '../../models/attributeTypes'
import type { PickedPhoto } from '../../platform/filePicker'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'
import { type FileOwner, getOwnerType } from '../files/fileOwner'
import { useAttachmentThumbnails } from '../files/useAttachmentThumbnails'
import { Dialog } from '../kit/Dialog'
import { type DialogAction, DialogActions } from '../kit/DialogActions'
import { useTheme } from '../kit/useTheme'
import type { UploadManager } from '../upload/UploadManager'
import { PictureSources } from './PictureSources'
import { cropAttachment, pickFromGallery, takeWithCamera } from './pickCoverImage'
import { useClosing } from './useClosing'

interface SourcesProps {
  /** Stands in the log when a picture can't be had. */
  name: string
  owner: FileOwner
  uploadManager: UploadManager | undefined
  galleryLabel: string
  /** Rows of more places that a picture can come from. */
  children?: ReactNode
  renderAttachment: (
    attachment: AttachmentRecord,
    thumbnailUrl: string | null | undefined,
    crop: () => void,
  ) => ReactNode
  onRemove: () => void
  onClose: () => void
}

/** Asks where to take a cover image from: the gallery, the camera or the owner's own pictures. */
export function CoverImageDialog({ isVisible, ...content }: SourcesProps & { isVisible: boolean }) {
  const { t } = useTranslation()
  return (
    <Dialog isVisible={isVisible} onClose={content.onClose} title={t('Choose a cover image')}>
      <Sources {...content} />
    </Dialog>
  )
}

function Sources({
  name,
  owner,
  uploadManager,
  galleryLabel,
  children,
  renderAttachment,
  onRemove,
  onClose,
}: SourcesProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const [isLoading, setIsLoading] = useState(false)
  const getSignal = useClosing()
  const thumbnails = useAttachmentThumbnails(owner)
  useForceRender(owner, 'change:attachments change:coverImage')

  const upload = async (picked: Promise<PickedPhoto | undefined>) => {
    const file = await picked
    if (!file) return
    if (!getSignal().aborted) onClose()
    const target = { entityType: getOwnerType(owner), entityId: owner.id }
    uploadManager?.queueCoverImageUpload({ file, ...target })
  }
  const cropFrom = async (attachmentId: string) => {
    if (isLoading) return
    setIsLoading(true)
    const options = { asker: `${name}.onPressAttachment`, signal: getSignal() }
    await upload(cropAttachment(owner, attachmentId, entityManager, options))
    setIsLoading(false)
  }
  const remove: DialogAction = {
    id: 'remove',
    label: t('REMOVE COVER IMAGE'),
    labelColor: colors.problem,
    align: 'left',
    onPress() {
      onRemove()
      onClose()
    },
  }
  const cancel: DialogAction = { id: 'cancel', label: t('CANCEL'), onPress: onClose }
  return (
    <>
      <PictureSources
        galleryLabel={galleryLabel}
        onPickFromGallery={() => void upload(pickFromGallery(`${name}.onPressChooseFromFile`))}
        onTakePhoto={() => void upload(takeWithCamera(`${name}.onPressTakePhoto`))}
        veil={
          isLoading && (
            <View style={[styles.veil, { backgroundColor: colors.surface }]}>
              <ActivityIndicator aria-label={t('Loading…')} size="small" color={colors.primary} />
            </View>
          )
        }
      >
        {children}
        {owner
          .getImageAttachments()
          .map((attachment) =>
            renderAttachment(
              attachment,
              thumbnails[attachment._id]?.signedThumbnailUrl,
              () => void cropFrom(attachment._id),
            ),
          )}
      </PictureSources>
      <DialogActions hasDivider actions={owner.hasCoverImage() ? [remove, cancel] : [cancel]} />
    </>
  )
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
