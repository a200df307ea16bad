import type { StyleProp, ViewStyle } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { AttachmentRecord } from '../../models/attributeTypes'
import type { GroupStyle } from '../../models/boards/groupAttributes'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { useEntityManager } from '../base/useEntityManager'
import { CircleIconButton } from '../buttons/CircleIconButton'
import { appNavigation } from '../kit/screen/navigation'
import { useTheme } from '../kit/useTheme'
import { hasTaskRight, mayEditTask, type TaskRight } from '../rights/taskRights'
import { AttachmentRow, type AttachmentRowLook } from './AttachmentRow'
import { deleteAttachment } from './deleteAttachment'
import type { PendingAttachment } from './pendingAttachments'

type Attachment =
  | { attachment: AttachmentRecord; pending?: false }
  | { attachment: PendingAttachment; pending: true }

type TaskAttachmentListItemProps = Attachment &
  AttachmentRowLook & {
    task: TaskModel
    project?: ProjectModel | null
    themeStyle: GroupStyle
    showDelete?: boolean
    styles?: { taskAttachmentThumbnailContainer?: StyleProp<ViewStyle> }
    /** In place of opening the file. */
    onPressAttachment?: (attachmentId: string) => void
    /** In place of asking and deleting it. */
    onPressDeleteAttachment?: (attachment: AttachmentRecord) => void
  }

const DELETE_RIGHT: TaskRight = 'update/attachments/remove'

/** A file of a task in a row. */
export function TaskAttachmentListItem(props: TaskAttachmentListItemProps) {
  const { attachment, task, project, onPressAttachment, onPressDeleteAttachment } = props
  const { styles: given, showDelete = true, pending: _, ...look } = props
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const remove = () => {
    if (onPressDeleteAttachment) {
      onPressDeleteAttachment(attachment)
      return
    }
    const surroundings = { entityManager, navigation: props.navigation ?? appNavigation, t }
    const isAllowed = (owner: TaskModel) => mayEditTask(owner, DELETE_RIGHT, surroundings)
    deleteAttachment({ entityManager, t, owner: task, document: project, attachment, isAllowed })
  }
  return (
    <AttachmentRow
      {...look}
      owner={task}
      upload={props.pending ? props.attachment : null}
      areaStyle={given?.taskAttachmentThumbnailContainer}
      onPress={onPressAttachment && (() => onPressAttachment(attachment._id))}
      onCancel={showDelete ? remove : undefined}
    >
      {showDelete && hasTaskRight(task, DELETE_RIGHT, entityManager) && (
        <CircleIconButton
          label={t('Delete attachment')}
          iconName="close"
          iconColor={colors.quiet}
          onPress={remove}
        />
      )}
    </AttachmentRow>
  )
}
