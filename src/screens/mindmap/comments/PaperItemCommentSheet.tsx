import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { CommentRecord } from '../../../models/attributeTypes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { getFirstName } from '../../../models/people/userNames'
import { getTextFromBriskoXML } from '../../../text/briskoXML'
import { replaceEmojiStringsWithEmoji } from '../../../text/replaceEmojiStringsWithEmoji'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { AuthorText } from '../../../ui/feed/AuthorLine'
import { FontIcon } from '../../../ui/icons/FontIcon'
import { BottomSheet, type BottomSheetHandle } from '../../../ui/kit/BottomSheet'
import { ListItem } from '../../../ui/kit/ListItem'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { Text } from '../../../ui/widgets/Text'
import { formatCommentTime } from './branchComments'
import { copyComment, deleteBranchComment } from './commentActions'
import { mayDeleteComment } from './commentRights'
import { useAuthor } from './useAuthor'

interface PaperItemCommentSheetProps {
  item: PaperItemModel
  paper: PaperModel
  /** The one that was just touched. */
  comment: CommentRecord | null
  /** Called once it has closed. */
  onClose: () => void
}

/** What can be done with a comment on a branch. */
export function PaperItemCommentSheet({ comment, onClose, ...place }: PaperItemCommentSheetProps) {
  const sheet = useRef<BottomSheetHandle>(null)
  const { item } = place
  const isHeld = useEntityValue(item, 'change:comments', () =>
    item.get('comments')?.some(({ _id }) => _id === comment?._id),
  )
  useEffect(() => {
    if (!comment) return
    if (isHeld) sheet.current?.open()
    // Somebody has deleted it meanwhile.
    else sheet.current?.close()
  }, [comment, isHeld])
  return (
    <BottomSheet ref={sheet} onRest={(stop) => stop < 0 && onClose()}>
      {comment && <Content {...place} comment={comment} close={() => sheet.current?.close()} />}
    </BottomSheet>
  )
}

interface ContentProps extends Pick<PaperItemCommentSheetProps, 'item' | 'paper'> {
  comment: CommentRecord
  close: () => void
}

function Content({ item, paper, comment, close }: ContentProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const { addedBy, addedAt, text } = comment
  const author = useAuthor({ addedBy, comment })
  const surroundings = { entityManager, t }
  const copy = () => {
    close()
    copyComment(comment, surroundings)
  }
  return (
    <View style={styles.content}>
      <View style={styles.head}>
        <AuthorText
          name={author ? getFirstName(author.getDisplayName()) : t('Unknown')}
          createdAt={formatCommentTime(addedAt)}
        />
        <Text numberOfLines={2} style={[typography.body2, { color: colors.onSurface }]}>
          {replaceEmojiStringsWithEmoji(getTextFromBriskoXML(text))}
        </Text>
      </View>
      {text !== '' && (
        <ListItem icon="content-copy" title={t('Copy Message Text')} onPress={copy} />
      )}
      {mayDeleteComment(paper, comment, entityManager) && (
        <ListItem
          icon={({ size, color }) => <FontIcon name="delete" size={size} color={color} />}
          title={t('Delete Message')}
          color="#b00020"
          onPress={() => deleteBranchComment(item, comment, surroundings, close)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: space.edge },
  head: { paddingHorizontal: space.edge, paddingBottom: space.part },
})
