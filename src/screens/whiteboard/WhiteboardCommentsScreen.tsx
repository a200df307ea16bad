import { memo, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Analytics } from '../../entities/Analytics'
import { Tracking } from '../../entities/Tracking'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import type { ProjectBoardItemModel } from '../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardModel } from '../../models/whiteboards/ProjectBoardModel'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { CommentDay, CommentRow } from '../../ui/comments/CommentRow'
import { type CommentPresses, CommentThread } from '../../ui/comments/CommentThread'
import type { Navigation } from '../../ui/kit/screen/navigation'
import { space } from '../../ui/kit/tokens'
import { MissingPlace } from '../../ui/page/MissingPlace'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { hasItemRight, mayDeleteItemComment, mayEditItem } from '../../ui/rights/whiteboardRights'
import { type GroupedComment, groupComments } from './commentGroups'
import { useWhiteboardItem } from './useWhiteboardItem'

/** What is said about something on a whiteboard. Another item begins another screen. */
export const WhiteboardCommentsScreen = (props: ScreenProps<'WhiteboardComments'>) => (
  <CommentsPage key={props.params.itemId} {...props} />
)

function CommentsPage({ navigation, params }: ScreenProps<'WhiteboardComments'>) {
  const { t } = useTranslation()
  const { item, board, load } = useWhiteboardItem(params.itemId, navigation)
  if (!item || !board) return <MissingPlace {...load} />
  return (
    <ScreenPage title={t('Comments')} width="window" hasOwnFoot bar={{ leftAction: 'BACK' }}>
      <BoardItemComments board={board} boardItem={item} navigation={navigation} />
    </ScreenPage>
  )
}

interface BoardItemCommentsProps {
  board: ProjectBoardModel
  boardItem: ProjectBoardItemModel
  navigation: Navigation
}

function BoardItemComments({ board, boardItem, navigation }: BoardItemCommentsProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const comments = useEntityValue(boardItem, 'change:comments', () => boardItem.getComments())
  const entries = useMemo(() => groupComments(comments), [comments])
  const surroundings = { entityManager, navigation, t }
  const mayDelete = (comment: CommentRecord) =>
    mayDeleteItemComment(boardItem, comment, entityManager)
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
      mayComment={hasItemRight(boardItem, RIGHT, entityManager)}
      askForRight={() => mayEditItem(boardItem, RIGHT, surroundings)}
      mentions={MENTIONS}
      onAddComment={trackComment}
    />
  )
}

const RIGHT = 'update/comments/add'

/** Two people in a row can both be mentioned with a single blank between them. */
const MENTIONS = { sharesBlanks: true }

function trackComment(): void {
  Analytics.trackEvent('Project board Item', 'Comment')
  Tracking.track('comments created')
  Tracking.increment('#comments created')
}

interface BoardItemCommentItemProps extends Omit<GroupedComment, 'key'>, CommentPresses {
  item: ProjectBoardItemModel
  navigation: Navigation
  mayDelete: boolean
}

/** A comment. What somebody says at one go stands under their name once. */
const BoardItemCommentItem = memo(
  ({ isStartOfDay, isStartOfGroup, comment, ...row }: BoardItemCommentItemProps) => (
    <View style={isStartOfGroup && styles.apart}>
      {isStartOfDay && comment.addedAt && <CommentDay addedAt={comment.addedAt} />}
      <CommentRow
        {...row}
        addedBy={comment.addedBy}
        addedAt={comment.addedAt}
        comment={comment}
        hasAuthor={isStartOfGroup}
        mayReact
      />
    </View>
  ),
)

const styles = StyleSheet.create({ apart: { paddingTop: space.part } })
