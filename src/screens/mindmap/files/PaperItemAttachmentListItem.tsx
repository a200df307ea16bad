import type { AttachmentRecord } from '../../../models/attributeTypes'
import { AttachmentTypes } from '../../../models/maps/branchAttributes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { AttachmentRow, type AttachmentRowLook } from '../../../ui/files/AttachmentRow'
import type { PendingAttachment } from '../../../ui/files/pendingAttachments'
import type { UploadWords } from '../../../ui/files/UploadState'
import { PaperItemAttachmentMenu } from './PaperItemAttachmentMenu'

interface PaperItemAttachmentListItemProps extends AttachmentRowLook {
  item: PaperItemModel
  /** Without it, there is no menu. */
  paper?: PaperModel
  attachment: AttachmentRecord
  /** The same once more, while it is on its way. */
  upload?: PendingAttachment
  showMenu?: boolean
  /** Off inside of what keeps its own distance from the edges. */
  horizontalPadding?: boolean
  /** In place of opening the file. */
  onPress?: (attachmentId: string) => void
  onPressMakeCover?: (attachmentId: string) => void
  onPressCancelUpload?: (attachmentId: string) => void
}

const UPLOAD_WORDS: UploadWords = {
  PENDING: 'Waiting',
  UPLOADING: 'Uploading',
  DONE: 'Done',
  ABORTED: 'Canceled',
  FAILED: 'Failed',
}

/** A file of a branch in a row. */
export function PaperItemAttachmentListItem({
  item,
  paper,
  attachment,
  upload,
  showMenu = true,
  horizontalPadding = true,
  onPress,
  onPressMakeCover,
  onPressCancelUpload,
  ...look
}: PaperItemAttachmentListItemProps) {
  const { _id, type, url, filename } = attachment
  return (
    <AttachmentRow
      {...look}
      owner={item}
      attachment={attachment}
      upload={upload ?? null}
      uploadWords={UPLOAD_WORDS}
      title={(type === AttachmentTypes.LINK && url) || (filename ?? '')}
      areaStyle={!horizontalPadding && { paddingHorizontal: 0 }}
      onPress={onPress && (() => onPress(_id))}
      onCancel={onPressCancelUpload && (() => onPressCancelUpload(_id))}
    >
      {showMenu && paper && (
        <PaperItemAttachmentMenu
          item={item}
          paper={paper}
          attachment={attachment}
          onPressMakeCover={onPressMakeCover}
        />
      )}
    </AttachmentRow>
  )
}
