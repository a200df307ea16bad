import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { CommentRecord } from '../../../models/attributeTypes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { hasBranchRight } from '../../../ui/base/branchRights'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { DeleteCommentButton } from '../../../ui/comments/DeleteCommentButton'
import { AddReactionButton } from '../../../ui/emoji/AddReactionButton'
import { updateCommentReactions } from '../../../ui/emoji/commentReactions'
import { Reactions } from '../../../ui/emoji/Reactions'
import { space } from '../../../ui/kit/tokens'
import { deleteBranchComment } from './commentActions'
import { mayDeleteComment } from './commentRights'

interface CommentButtonsProps {
  item: PaperItemModel
  paper: PaperModel
  comment: CommentRecord
  onAddReactionPress: (comment: CommentRecord) => void
}

/** The line below a comment: who has reacted to it, and what the user can do with it. */
export function CommentButtons({ item, paper, comment, onAddReactionPress }: CommentButtonsProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  useForceRender(paper, 'change:permissions')
  const mayReact = hasBranchRight(item, 'update/comments/update/reactions', { entityManager })
  const mayDelete = mayDeleteComment(paper, comment, entityManager)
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
          onPress={() => deleteBranchComment(item, comment, { entityManager, t })}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 28, paddingTop: space.line },
  reactions: { flex: 1, rowGap: space.part, marginEnd: space.part },
})
