import { StyleSheet, View } from 'react-native'
import type { CommentRecord } from '../../models/attributeTypes'
import { AddReactionButton } from '../emoji/AddReactionButton'
import { typography } from '../kit/typography'
import { DeleteCommentButton } from './DeleteCommentButton'

export interface CommentButtonsProps {
  comment: CommentRecord
  mayReact: boolean
  mayDelete: boolean
  onAddReactionPress: (comment: CommentRecord) => void
  onDeletePress: (comment: CommentRecord) => void
}

/** What the user can do with a comment, beside its last line. */
export function CommentButtons({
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
  buttons: { flexDirection: 'row', alignItems: 'center', height: typography.body2.lineHeight },
})
