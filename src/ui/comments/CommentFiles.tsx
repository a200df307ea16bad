import { StyleSheet, View } from 'react-native'
import type { GroupStyle } from '../../models/boards/GroupModel'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { PendingAttachment } from '../files/pendingAttachments'
import { TaskAttachmentListItem } from '../files/TaskAttachmentListItem'
import type { Navigation } from '../kit/screen/navigation'
import { space } from '../kit/tokens'

interface Props {
  uploads: readonly PendingAttachment[]
  onRemove: (uploadId: string) => void
  task: TaskModel
  project: ProjectModel | null
  themeStyle: GroupStyle
  navigation?: Navigation
}

/** The files that the next comment brings, and how far they are. */
export function CommentFiles({ uploads, onRemove, ...place }: Props) {
  return (
    <View style={uploads.length > 0 && styles.list}>
      {uploads.map((upload) => (
        <TaskAttachmentListItem
          key={upload._id}
          {...place}
          attachment={upload}
          pending
          showDate={false}
          styles={{ taskAttachmentThumbnailContainer: styles.file }}
          onPressDeleteAttachment={() => onRemove(upload._id)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { paddingTop: space.part },
  // In line with the field.
  file: { paddingStart: 0 },
})
