import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { DateUtils } from '../../i18n/DateUtils'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import { Avatar } from '../avatar/Avatar'
import { useEntityValue } from '../base/useEntityValue'
import { AuthorText } from '../feed/AuthorLine'
import type { Navigation } from '../kit/navigation'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { MarkupText } from '../markup/MarkupText'
import { Text } from '../widgets/Text'
import { CommentButtons, type CommentButtonsProps } from './CommentButtons'
import { formatCommentTime } from './commentTime'
import { useAuthor } from './useAuthor'

interface CommentRowProps extends Omit<CommentButtonsProps, 'comment'> {
  addedBy?: string
  addedAt?: string
  /** None for a file that came without one. */
  comment?: CommentRecord
  /** Off where the comment above it already names the author. */
  hasAuthor?: boolean
  navigation: Pick<Navigation, 'navigate'>
  onLongPress: (comment: CommentRecord) => void
  /** The files that came with it. */
  children?: ReactNode
}

/** A comment on a branch or on a whiteboard's element. */
export function CommentRow({
  addedBy,
  addedAt,
  comment,
  hasAuthor = true,
  navigation,
  onLongPress,
  children,
  ...buttons
}: CommentRowProps) {
  const { colors } = useTheme()
  const known = useAuthor(addedBy, comment)
  const author = hasAuthor ? known : null
  const name = useEntityValue(author, 'change:fullname', () => author?.getFirstName())
  return (
    // Screen readers reach what is in it.
    <Pressable
      accessible={false}
      focusable={false}
      tabIndex={-1}
      onLongPress={comment && (() => onLongPress(comment))}
      style={[styles.row, !hasAuthor && styles.continued]}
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
        {children}
        {comment && <CommentButtons {...buttons} comment={comment} />}
      </View>
    </Pressable>
  )
}

/** Parts the comments of a day from those of another. */
export function CommentDay({ addedAt }: { addedAt: string }) {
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
  continued: { paddingTop: 0 },
  avatar: { minWidth: 36 },
  content: { flex: 1 },
  day: { textAlign: 'center', paddingVertical: space.part },
})
