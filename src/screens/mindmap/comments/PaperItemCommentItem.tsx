import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { DateUtils } from '../../../i18n/DateUtils'
import { useTranslation } from '../../../i18n/useTranslation'
import type { CommentRecord } from '../../../models/attributeTypes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { Avatar } from '../../../ui/avatar/Avatar'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { AuthorText } from '../../../ui/feed/AuthorLine'
import { getFiles } from '../../../ui/files/fileOwner'
import type { AttachmentThumbnails } from '../../../ui/files/useAttachmentThumbnails'
import type { ScreenNavigation } from '../../../ui/kit/navigation'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { MarkupText } from '../../../ui/markup/MarkupText'
import { Text } from '../../../ui/widgets/Text'
import { PaperItemAttachmentListItem } from '../files/PaperItemAttachmentListItem'
import { type BranchEntry, formatCommentTime, getCommentFiles } from './branchComments'
import { CommentButtons } from './CommentButtons'
import { useAuthor } from './useAuthor'

interface PaperItemCommentItemProps extends Omit<BranchEntry, 'key'> {
  item: PaperItemModel
  paper: PaperModel
  navigation: ScreenNavigation
  /** For entries with files. */
  thumbnails?: AttachmentThumbnails
  onAddReactionPress: (comment: CommentRecord) => void
  onLongPress: (comment: CommentRecord) => void
}

/** A comment on a branch, or a file that came without one. */
export const PaperItemCommentItem = memo((props: PaperItemCommentItemProps) => {
  const { item, paper, navigation, comment, addedAt, isStartOfDay, onLongPress } = props
  const { colors } = useTheme()
  const author = useAuthor(props)
  const name = useEntityValue(author, 'change:fullname', () => author?.getFirstName())
  return (
    <>
      {/* Screen readers reach what is in it. */}
      <Pressable
        accessible={false}
        focusable={false}
        tabIndex={-1}
        onLongPress={comment && (() => onLongPress(comment))}
        style={styles.row}
      >
        <View style={styles.avatar}>
          {author && <Avatar key={author.id} user={author} diameter={36} />}
        </View>
        <View role="article" style={styles.content}>
          {author && <AuthorText name={name ?? ''} createdAt={formatCommentTime(addedAt)} />}
          {comment?.text ? (
            <MarkupText
              isMessage
              markup={comment.text}
              navigation={navigation}
              style={[typography.body2, { color: colors.onSurface }]}
            />
          ) : null}
          <Files {...props} />
          {comment && (
            <CommentButtons
              item={item}
              paper={paper}
              comment={comment}
              onAddReactionPress={props.onAddReactionPress}
            />
          )}
        </View>
      </Pressable>
      {isStartOfDay && addedAt && <DayHeader addedAt={addedAt} />}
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

/** Stands below the oldest entry of its day. */
function DayHeader({ addedAt }: { addedAt: string }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <Text role="heading" style={[typography.caption, styles.day, { color: colors.quiet }]}>
      {DateUtils.getFormattedDateDiscussionHeader(t, addedAt)}
    </Text>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: space.inside,
    paddingHorizontal: space.edge,
    paddingVertical: space.part,
    // In a browser it can't be clicked.
    ...{ cursor: 'auto' },
  },
  avatar: { minWidth: 36 },
  content: { flex: 1 },
  day: { textAlign: 'center', paddingVertical: space.part },
})
