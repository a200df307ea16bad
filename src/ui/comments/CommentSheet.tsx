import type { BaseModel } from '../../entities/BaseModel'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import { useEntityValue } from '../base/useEntityValue'
import { WordsSheet, WordsSheetContent } from './WordsSheet'

interface CommentSheetProps {
  item: BaseModel
  /** The one that was just touched. */
  comment: CommentRecord | null
  mayDelete: (comment: CommentRecord) => boolean
  onDelete: (comment: CommentRecord) => void
  /** Called once it has closed. */
  onClose: () => void
}

/** What can be done with a comment on a branch or on a whiteboard's element. */
export function CommentSheet({ item, comment, mayDelete, onDelete, onClose }: CommentSheetProps) {
  const { t } = useTranslation()
  const isHeld = useEntityValue(item, 'change:comments', () => {
    const comments = item.get('comments') as CommentRecord[] | undefined
    return comments?.some(({ _id }) => _id === comment?._id) ?? false
  })
  return (
    <WordsSheet touched={comment} isHeld={isHeld} onClose={onClose}>
      {(close) =>
        comment && (
          <WordsSheetContent
            addedBy={comment.addedBy}
            addedAt={comment.addedAt}
            text={comment.text}
            comment={comment}
            copiedText={t('Comment copied to clipboard!')}
            close={close}
            onDelete={mayDelete(comment) ? () => onDelete(comment) : undefined}
          />
        )
      }
    </WordsSheet>
  )
}
