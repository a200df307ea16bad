import { memo } from 'react'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { CommentDay, CommentRow } from '../../../ui/comments/CommentRow'
import type { CommentPresses } from '../../../ui/comments/CommentThread'
import { getFiles } from '../../../ui/files/fileOwner'
import type { AttachmentThumbnails } from '../../../ui/files/useAttachmentThumbnails'
import type { ScreenNavigation } from '../../../ui/kit/screen/navigation'
import { PaperItemAttachmentListItem } from '../files/PaperItemAttachmentListItem'
import { type BranchEntry, getCommentFiles } from './branchComments'

interface PaperItemCommentItemProps extends Omit<BranchEntry, 'key'>, CommentPresses {
  item: PaperItemModel
  paper: PaperModel
  navigation: ScreenNavigation
  /** For entries with files. */
  thumbnails?: AttachmentThumbnails
  mayReact: boolean
  mayDelete: boolean
}

/** A comment on a branch, or a file that came without one. */
export const PaperItemCommentItem = memo((props: PaperItemCommentItemProps) => {
  const { paper: _, file: _file, thumbnails: _pictures, isStartOfDay, ...row } = props
  return (
    <>
      <CommentRow {...row}>
        <Files {...props} />
      </CommentRow>
      {/* Stands below the oldest entry of its day. */}
      {isStartOfDay && row.addedAt && <CommentDay addedAt={row.addedAt} />}
    </>
  )
})

function Files({ item, paper, navigation, comment, file, thumbnails }: PaperItemCommentItemProps) {
  const held = useEntityValue(item, 'change:attachments', () => getFiles(item))
  const files = comment ? getCommentFiles(comment, held) : file ? [file] : []
  return files.map((attachment) => (
    <PaperItemAttachmentListItem
      key={attachment._id}
      item={item}
      paper={paper}
      attachment={attachment}
      signedThumbnailUrl={thumbnails?.[attachment._id]?.signedThumbnailUrl}
      navigation={navigation}
      showMenu={false}
      showDate={false}
      horizontalPadding={false}
    />
  ))
}
