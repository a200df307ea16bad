import type { StyleProp, ViewStyle } from 'react-native'
import type { CommentRecord } from '../../models/attributeTypes'
import type { GroupStyle } from '../../models/boards/GroupModel'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { AttachmentThumbnails } from '../files/useAttachmentThumbnails'
import type { Navigation } from '../kit/navigation'

/** What every row of a task's history gets, whatever it tells. */
export interface FeedRowProps {
  taskFeedItem: TaskFeedItemModel
  /** Nothing for a task that the user may not see. */
  task?: TaskModel | null
  project?: ProjectModel | null
  navigation?: Navigation
  /** Of the whole row, where the screen around it has its own lines and edges. */
  rowStyle?: StyleProp<ViewStyle>
  /** Only the sentence. */
  lite?: boolean
  themeStyle: GroupStyle
  /** Lets the user pick an emoji for this entry. Not asked for in a lite row. */
  onAddReactionPress?: (taskFeedItem: TaskFeedItemModel) => void
  /** These three are for comments. */
  attachmentThumbnailUrlMap?: AttachmentThumbnails
  onAddComment?: (comment: CommentRecord) => void
  showInlineReply?: boolean
}
