import type { AttachmentRecord } from '../../models/attributeTypes'
import type { GroupStyle } from '../../models/boards/GroupModel'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { Navigation } from '../kit/navigation'
import type { PendingAttachment } from './pendingAttachments'

type Attachment =
  | { attachment: AttachmentRecord; pending?: false }
  | { attachment: PendingAttachment; pending: true }

export type TaskAttachmentListItemProps = Attachment & {
  task: TaskModel
  project?: ProjectModel | null
  themeStyle: GroupStyle
  signedThumbnailUrl?: string | null
  /** Who added it, and when. */
  showDate?: boolean
  showDelete?: boolean
  /** Of the thumbnail. */
  size?: 'normal' | 'small' | number
  /** In place of opening the file. */
  onPressAttachment?: (attachmentId: string) => void
  /** In place of asking and deleting it. */
  onPressDeleteAttachment?: (attachment: AttachmentRecord) => void
  navigation?: Navigation
}

/** A file of a task in a row. */
export function TaskAttachmentListItem(_: TaskAttachmentListItemProps) {
  return null
}
