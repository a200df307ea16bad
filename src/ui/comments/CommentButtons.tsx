import { StyleSheet, View } from 'react-native'
import type { BaseModel } from '../../entities/BaseModel'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import { useEntityManager } from '../base/useEntityManager'
import { AddReactionButton } from '../emoji/AddReactionButton'
import { typography } from '../kit/typography'
import { deleteItemComment } from './commentActions'
import { DeleteCommentButton } from './DeleteCommentButton'

export interface CommentButtonsProps {
  item: BaseModel
  comment: CommentRecord
  mayReact: boolean
  mayDelete: boolean
  onAddReactionPress: (comment: CommentRecord) => void
}

/** What the user can do with a comment, beside its last line. */
export function CommentButtons({
  item,
  comment,
  mayReact,
  mayDelete,
  onAddReactionPress,
}: CommentButtonsProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  if (!mayReact && !mayDelete) return null
  return (
    <View style={styles.buttons}>
      {mayReact && <AddReactionButton onButtonPress={() => onAddReactionPress(comment)} />}
      {mayDelete && (
        <DeleteCommentButton
          onPress={() => deleteItemComment(item, comment, { entityManager, t })}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', height: typography.body2.lineHeight },
})
