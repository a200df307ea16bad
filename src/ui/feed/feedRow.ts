import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import type { CommentRecord } from '../../models/attributeTypes'
import type { GroupStyle } from '../../models/boards/groupAttributes'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskFeedItemModel } from '../../models/tasks/history/TaskFeedItemModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { AttachmentThumbnails } from '../files/useAttachmentThumbnails'
import type { Navigation } from '../kit/screen/navigation'

/** How the screen around the rows lays them out. */
export interface FeedRowStyles {
  taskFeedItem?: StyleProp<ViewStyle>
  lastTaskFeedItem?: StyleProp<ViewStyle>
  /** Between the avatar and the rest. */
  spacer?: StyleProp<ViewStyle>
  taskFeedItemWrapper?: StyleProp<ViewStyle>
  taskFeedItemContent?: StyleProp<ViewStyle>
  taskFeedItemText?: StyleProp<TextStyle>
  taskFeedItemInfo?: StyleProp<ViewStyle>
  taskFeedItemCoverImage?: StyleProp<ViewStyle>
  taskFeedItemComment?: StyleProp<ViewStyle>
  taskFeedItemCommentWrapper?: StyleProp<ViewStyle>
  reactionsContainer?: StyleProp<ViewStyle>
}

/** What every row of a task's history gets, whatever it tells. */
export interface FeedRowProps {
  taskFeedItem: TaskFeedItemModel
  /** Nothing for a task that the user may not see. */
  task?: TaskModel | null
  project?: ProjectModel | null
  navigation?: Navigation
  styles: FeedRowStyles
  isLastTaskFeedItem?: boolean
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
