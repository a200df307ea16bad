import { memo } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import type { DiscussionAttachment } from '../../../models/chats/discussionAttributes'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import { AttachmentRow } from '../../../ui/files/AttachmentRow'
import type { PendingAttachment } from '../../../ui/files/pendingAttachments'
import type { UploadWords } from '../../../ui/files/UploadState'
import { theme } from '../../../ui/kit/theme'
import { getBadge } from './fileLooks'
import { useThumbnailUrlLoader } from './useThumbnailUrlLoader'

interface DiscussionAttachmentItemProps {
  /** One that is on its way shows how far it is. */
  attachment: DiscussionAttachment | PendingAttachment
  discussion: DiscussionModel
  onPressDelete: (id: string) => void
}

/** A message takes the files that are done, and waits for no others. */
const UPLOAD_WORDS: UploadWords = { DONE: 'Done' }

/** A file of a chat, or one that the next message will have. */
export const DiscussionAttachmentItem = memo(function DiscussionAttachmentItem(
  props: DiscussionAttachmentItemProps,
) {
  const { attachment } = props
  return 'pendingUpload' in attachment ? (
    <Row {...props} upload={attachment} />
  ) : (
    <StoredFile {...props} attachment={attachment} />
  )
})

function StoredFile(props: DiscussionAttachmentItemProps & { attachment: DiscussionAttachment }) {
  const uri = useThumbnailUrlLoader(props.discussion, props.attachment)
  return <Row {...props} upload={null} signedThumbnailUrl={uri} />
}

interface RowProps extends DiscussionAttachmentItemProps {
  upload: PendingAttachment | null
  signedThumbnailUrl?: string | null
}

function Row({ attachment, discussion, onPressDelete, ...file }: RowProps) {
  const { t } = useTranslation()
  const remove = () => onPressDelete(attachment._id)
  return (
    <AttachmentRow
      {...file}
      owner={discussion}
      attachment={attachment}
      badge={getBadge(attachment)}
      uploadWords={UPLOAD_WORDS}
      onCancel={remove}
    >
      <CircleIconButton
        label={t('Delete attachment')}
        iconName="close"
        iconColor={theme.colors.quiet}
        onPress={remove}
      />
    </AttachmentRow>
  )
}
