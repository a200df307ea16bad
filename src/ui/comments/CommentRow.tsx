import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { BaseModel } from '../../entities/BaseModel'
import { DateUtils } from '../../i18n/DateUtils'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import { withBoundary } from '../base/Boundary'
import { useClockValue } from '../base/useClockValue'
import { useEntityManager } from '../base/useEntityManager'
import { AddReactionButton } from '../emoji/AddReactionButton'
import { updateCommentReactions } from '../emoji/commentReactions'
import { ReactionLine } from '../emoji/ReactionLine'
import { partHeading } from '../kit/heading'
import type { Navigation } from '../kit/screen/navigation'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { brokenRow } from '../lists/brokenRow'
import { MarkupText } from '../markup/MarkupText'
import { Text } from '../widgets/Text'
import { AuthoredRow } from './AuthoredRow'
import { DeleteCommentButton } from './DeleteCommentButton'
import { useAuthor } from './useAuthor'

interface CommentRowProps extends Omit<CommentButtonsProps, 'comment'> {
  item: BaseModel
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
export const CommentRow = withBoundary('comment', PlainCommentRow, ({ item }) => item, brokenRow)

function PlainCommentRow({
  item,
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
  const entityManager = useEntityManager()
  const author = useAuthor(addedBy, comment)
  return (
    <AuthoredRow
      author={hasAuthor ? author : null}
      addedAt={addedAt}
      diameter={36}
      onLongPress={comment && (() => onLongPress(comment))}
      style={[styles.row, !hasAuthor && styles.continued]}
    >
      <View style={styles.content}>
        <View style={styles.words}>
          {comment?.text ? (
            <MarkupText
              isMessage
              markup={comment.text}
              navigation={navigation}
              style={[typography.body2, { color: colors.onSurface }]}
            />
          ) : null}
          {children}
          {comment?.reactions && comment.reactions.length > 0 && (
            <ReactionLine
              reactions={comment.reactions}
              keyPrepend={comment._id}
              mayReact={buttons.mayReact}
              onPressReaction={(patches) =>
                updateCommentReactions(item, comment._id, patches, entityManager)
              }
            />
          )}
        </View>
        {comment && <CommentButtons {...buttons} comment={comment} />}
      </View>
    </AuthoredRow>
  )
}

/** Parts the comments of a day from those of another. */
export function CommentDay({ addedAt }: { addedAt: string }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const day = useClockValue(() => DateUtils.getFormattedDateDiscussionHeader(t, addedAt))
  return (
    <Text {...partHeading} style={[typography.caption, styles.day, { color: colors.quiet }]}>
      {day}
    </Text>
  )
}

interface CommentButtonsProps {
  comment: CommentRecord
  mayReact: boolean
  mayDelete: boolean
  onAddReactionPress: (comment: CommentRecord) => void
  onDeletePress: (comment: CommentRecord) => void
}

/** What the user can do with a comment, beside its last line. */
function CommentButtons({
  comment,
  mayReact,
  mayDelete,
  onAddReactionPress,
  onDeletePress,
}: CommentButtonsProps) {
  if (!mayReact && !mayDelete) return null
  return (
    <View style={styles.buttons}>
      {mayReact && <AddReactionButton onButtonPress={() => onAddReactionPress(comment)} />}
      {mayDelete && <DeleteCommentButton onPress={() => onDeletePress(comment)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { paddingVertical: space.part },
  continued: { paddingTop: 0 },
  content: { flexDirection: 'row', alignItems: 'flex-end', gap: space.part },
  words: { flex: 1 },
  day: { textAlign: 'center', paddingVertical: space.part },
  buttons: { flexDirection: 'row', alignItems: 'center', height: typography.body2.lineHeight },
})
