import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import type { PickedPhoto } from '../../../platform/filePicker'
import { PictureSources } from '../../../ui/images/PictureSources'
import { pickFromGallery, takeWithCamera } from '../../../ui/images/pickCoverImage'
import { Dialog } from '../../../ui/kit/Dialog'
import { type DialogAction, DialogActions } from '../../../ui/kit/DialogActions'
import { useTheme } from '../../../ui/kit/useTheme'
import { External } from '../../../ui/markup/External'
import type { PictureChoice } from './useChatForm'

interface DiscussionAvatarDialogProps {
  isVisible: boolean
  onClose: () => void
  onImageSelected: (choice: PictureChoice) => void
  /** None for a chat that is being made. */
  discussion?: DiscussionModel
  picture: PictureChoice
}

/** Asks for the picture of a chat, or whether it is to have none. */
export function DiscussionAvatarDialog({
  isVisible,
  onClose,
  onImageSelected,
  discussion,
  picture,
}: DiscussionAvatarDialogProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const choose = (choice: PictureChoice) => {
    onClose()
    onImageSelected(choice)
  }
  const take = async (picked: Promise<PickedPhoto | undefined>) => {
    const photo = await picked
    if (photo) choose(photo)
  }
  const ownUrl = discussion?.getAvatarImageUrl()
  const view = () => External.openBrowser({ type: 'AMAZON_S3', path: ownUrl })
  const actions: (DialogAction | false)[] = [
    ownUrl !== undefined &&
      picture === null && {
        id: 'restore',
        label: t('RESTORE'),
        align: 'left',
        onPress: () => choose(undefined),
      },
    picture !== null && {
      id: 'remove',
      label: t('REMOVE'),
      labelColor: colors.problem,
      align: 'left',
      onPress: () => choose(null),
    },
    ownUrl !== undefined &&
      picture === undefined && { id: 'view', label: t('VIEW'), align: 'left', onPress: view },
    { id: 'cancel', label: t('CANCEL'), onPress: onClose },
  ]
  return (
    <Dialog isVisible={isVisible} onClose={onClose} title={t('Choose a chat image')}>
      <PictureSources
        galleryLabel={t('Pick image from gallery...')}
        onPickFromGallery={() =>
          void take(pickFromGallery('DiscussionAvatarDialog.onPressChooseFromFile'))
        }
        onTakePhoto={() => void take(takeWithCamera('DiscussionAvatarDialog.onPressTakePhoto'))}
      />
      <DialogActions hasDivider actions={actions.filter((action) => action !== false)} />
    </Dialog>
  )
}
