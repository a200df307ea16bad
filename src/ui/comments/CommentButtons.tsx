import type { BaseModel } from '../../entities/BaseModel'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import { useEntityManager } from '../base/useEntityManager'
import { updateCommentReactions } from '../emoji/commentReactions'
import { ReactionLine } from '../emoji/ReactionLine'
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
    <ReactionLine
      reactions={comment.reactions}
      keyPrepend={comment._id}
      mayReact={mayReact}
      onPressReaction={(patches) =>
        updateCommentReactions(item, entityManager, comment._id, patches)
      }
      onAddReactionPress={() => onAddReactionPress(comment)}
    >
      {mayDelete && (
        <DeleteCommentButton
          onPress={() => deleteItemComment(item, comment, { entityManager, t })}
        />
      )}
    </ReactionLine>
  )
}
