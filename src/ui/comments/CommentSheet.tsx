import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { BaseModel } from '../../entities/BaseModel'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import { getFirstName } from '../../models/people/userNames'
import { getTextFromBriskoXML } from '../../text/briskoXML'
import { replaceEmojiStringsWithEmoji } from '../../text/replaceEmojiStringsWithEmoji'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { AuthorText } from '../feed/AuthorLine'
import { FontIcon } from '../icons/FontIcon'
import { BottomSheet, type BottomSheetHandle } from '../kit/BottomSheet'
import { ListItem } from '../kit/ListItem'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { Text } from '../widgets/Text'
import { copyComment, deleteItemComment } from './commentActions'
import { formatCommentTime } from './commentTime'
import { useAuthor } from './useAuthor'

interface CommentSheetProps {
  item: BaseModel
  /** The one that was just touched. */
  comment: CommentRecord | null
  mayDelete: (comment: CommentRecord) => boolean
  /** Called once it has closed. */
  onClose: () => void
}

/** What can be done with a comment on a branch or on a whiteboard's element. */
export function CommentSheet({ item, comment, mayDelete, onClose }: CommentSheetProps) {
  const sheet = useRef<BottomSheetHandle>(null)
  const isHeld = useEntityValue(item, 'change:comments', () => {
    const comments = item.get('comments') as CommentRecord[] | undefined
    return comments?.some(({ _id }) => _id === comment?._id)
  })
  useEffect(() => {
    if (!comment) return
    if (isHeld) sheet.current?.open()
    // Somebody has deleted it meanwhile.
    else sheet.current?.close()
  }, [comment, isHeld])
  return (
    <BottomSheet ref={sheet} onRest={(stop) => stop < 0 && onClose()}>
      {comment && (
        <Content
          item={item}
          comment={comment}
          mayDelete={mayDelete(comment)}
          close={() => sheet.current?.close()}
        />
      )}
    </BottomSheet>
  )
}

interface ContentProps {
  item: BaseModel
  comment: CommentRecord
  mayDelete: boolean
  close: () => void
}

function Content({ item, comment, mayDelete, close }: ContentProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const { addedBy, addedAt, text } = comment
  const author = useAuthor(addedBy, comment)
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
      {mayDelete && (
        <ListItem
          icon={({ size, color }) => <FontIcon name="delete" size={size} color={color} />}
          title={t('Delete Message')}
          color="#b00020"
          onPress={() => deleteItemComment(item, comment, surroundings, close)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: space.edge },
  head: { paddingHorizontal: space.edge, paddingBottom: space.part },
})
