import { StyleSheet, View } from 'react-native'
import type { BaseModel } from '../../entities/BaseModel'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import { useEntityManager } from '../base/useEntityManager'
import { AddReactionButton } from '../emoji/AddReactionButton'
import { updateCommentReactions } from '../emoji/commentReactions'
import { Reactions } from '../emoji/Reactions'
import { space } from '../kit/tokens'
import { deleteItemComment } from './commentActions'
import { DeleteCommentButton } from './DeleteCommentButton'

export interface CommentButtonsProps {
  item: BaseModel
  comment: CommentRecord
  mayReact: boolean
  mayDelete: boolean
  onAddReactionPress: (comment: CommentRecord) => void
}

/** The line below a comment: who has reacted to it, and what the user can do with it. */
export function CommentButtons({
  item,
  comment,
  mayReact,
  mayDelete,
  onAddReactionPress,
}: CommentButtonsProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  if (!mayReact && !mayDelete && !comment.reactions?.length) return null
  return (
    <View style={styles.line}>
      <Reactions
        // It doesn't follow the right.
        key={String(mayReact)}
        reactions={comment.reactions}
        hasUpdateReactionsPermission={mayReact}
        keyPrepend={comment._id}
        styles={{ reactionsContainer: styles.reactions }}
        onPressReaction={(patches) =>
          updateCommentReactions(item, entityManager, comment._id, patches)
        }
      />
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
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 28, paddingTop: space.line },
  reactions: { flex: 1, rowGap: space.part, marginEnd: space.part },
})
