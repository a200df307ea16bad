import { useMemo } from 'react'
import { Analytics } from '../../../entities/Analytics'
import { Tracking } from '../../../entities/Tracking'
import { useTranslation } from '../../../i18n/useTranslation'
import type { CommentRecord } from '../../../models/attributeTypes'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { CommentThread } from '../../../ui/comments/CommentThread'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import {
  hasItemRight,
  mayDeleteItemComment,
  mayEditItem,
} from '../../../ui/rights/whiteboardRights'
import { BoardItemCommentItem } from './BoardItemCommentItem'
import { groupComments } from './commentGroups'

interface BoardItemCommentsProps {
  board: ProjectBoardModel
  boardItem: ProjectBoardItemModel
  navigation: Navigation
}

const RIGHT = 'update/comments/add'

/** Two people in a row can both be mentioned with a single blank between them. */
const MENTIONS = { sharesBlanks: true }

function trackComment(): void {
  Analytics.trackEvent('Project board Item', 'Comment')
  Tracking.track('comments created')
  Tracking.increment('#comments created')
}

export function BoardItemComments({ board, boardItem, navigation }: BoardItemCommentsProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const comments = useEntityValue(boardItem, 'change:comments', () => boardItem.getComments())
  const entries = useMemo(() => groupComments(comments), [comments])
  const surroundings = { entityManager, navigation, t }
  const mayDelete = (comment: CommentRecord) =>
    mayDeleteItemComment(boardItem, comment, surroundings.entityManager)
  return (
    <CommentThread
      item={boardItem}
      document={board}
      entries={entries}
      renderEntry={({ key: _, ...entry }, presses) => (
        <BoardItemCommentItem
          {...entry}
          {...presses}
          item={boardItem}
          navigation={navigation}
          mayDelete={mayDelete(entry.comment)}
        />
      )}
      emptyText={t('Comment on this item')}
      mayDelete={mayDelete}
      mayComment={hasItemRight(boardItem, RIGHT, surroundings.entityManager)}
      askForRight={() => mayEditItem(boardItem, RIGHT, surroundings)}
      mentions={MENTIONS}
      onAddComment={trackComment}
    />
  )
}
