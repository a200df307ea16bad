import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { CommentDay, CommentRow } from '../../../ui/comments/CommentRow'
import type { CommentPresses } from '../../../ui/comments/CommentThread'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { space } from '../../../ui/kit/tokens'
import type { GroupedComment } from './commentGroups'

interface BoardItemCommentItemProps extends Omit<GroupedComment, 'key'>, CommentPresses {
  item: ProjectBoardItemModel
  navigation: Navigation
  mayDelete: boolean
}

/** A comment. What somebody says at one go stands under their name once. */
export const BoardItemCommentItem = memo(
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
