import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { DateUtils } from '../../i18n/DateUtils'
import { useTranslation } from '../../i18n/useTranslation'
import type { AttachmentRecord } from '../../models/attributeTypes'
import type { GroupStyle } from '../../models/boards/GroupModel'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { hasTaskRight } from '../base/taskRights'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { CircleIconButton } from '../buttons/CircleIconButton'
import { useSinglePress } from '../buttons/useSinglePress'
import { getNavigation, type Navigation } from '../kit/navigation'
import { rowStyles } from '../kit/rowStyles'
import { Touchable } from '../kit/Touchable'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { getStyleColors } from '../theme/ThemeRegistry'
import { deleteAttachment } from './deleteAttachment'
import type { PendingAttachment } from './pendingAttachments'
import { getDiameter, TaskAttachmentThumbnail, type ThumbnailSize } from './TaskAttachmentThumbnail'
import { isLost, UploadState } from './UploadState'
import { useOpenAttachment } from './useOpenAttachment'
import { useRetry } from './useRetry'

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
  size?: ThumbnailSize
  styles?: { taskAttachmentThumbnailContainer?: StyleProp<ViewStyle> }
  /** In place of opening the file. */
  onPressAttachment?: (attachmentId: string) => void
  /** In place of asking and deleting it. */
  onPressDeleteAttachment?: (attachment: AttachmentRecord) => void
  /** Sends a failed file again. Needed only for those that the upload queue no longer holds. */
  onPressRetry?: (attachmentId: string) => void
  navigation?: Navigation
}

/** A file of a task in a row. */
export function TaskAttachmentListItem(props: TaskAttachmentListItemProps) {
  const { attachment, task, project, themeStyle, size = 'normal', showDate = true } = props
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const navigation = props.navigation ?? getNavigation()
  const upload = props.pending ? props.attachment : null
  const retry = useRetry(upload, props.onPressRetry)
  const filename = attachment.filename ?? ''
  const surroundings = { entityManager, navigation, t }
  const { isOpening, open } = useOpenAttachment(task, attachment._id, surroundings)

  const press = useSinglePress(() => {
    if (props.onPressAttachment) props.onPressAttachment(attachment._id)
    else if (!upload) open()
  })
  const remove = () => {
    if (props.onPressDeleteAttachment) props.onPressDeleteAttachment(attachment)
    else deleteAttachment(task, project, attachment, surroundings)
  }
  const hasDelete =
    props.showDelete !== false &&
    (upload !== null || hasTaskRight(task, 'update/attachments/remove', entityManager))
  const diameter = getDiameter(size)

  return (
    <View role="listitem" aria-label={filename} style={styles.row}>
      <Touchable
        onPress={press}
        aria-busy={isOpening}
        disabled={upload !== null && !props.onPressAttachment}
        style={[rowStyles.row, styles.area, props.styles?.taskAttachmentThumbnailContainer]}
      >
        {upload && isLost(upload) ? (
          <View style={{ width: diameter, height: diameter }} />
        ) : (
          <TaskAttachmentThumbnail
            attachment={attachment}
            signedThumbnailUrl={props.signedThumbnailUrl}
            themeStyle={themeStyle}
            size={size}
            isBusy={isOpening}
          />
        )}
        <View style={styles.texts}>
          <Text numberOfLines={1} style={typography.body1}>
            {filename}
          </Text>
          {upload && (
            <UploadState upload={upload} color={getStyleColors(themeStyle).group.uiFill} />
          )}
          {!upload && showDate && <Origin attachment={attachment} />}
        </View>
      </Touchable>
      {retry && (
        <CircleIconButton
          label={t('Try again')}
          iconName="refresh"
          iconColor={colors.primaryVariant}
          onPress={retry}
        />
      )}
      {hasDelete && (
        <CircleIconButton
          label={upload ? t('Cancel upload') : t('Delete attachment')}
          iconName="close"
          iconColor={colors.quiet}
          onPress={remove}
        />
      )}
    </View>
  )
}

/** Who added a file, and when. */
function Origin({ attachment: { addedBy, addedAt } }: { attachment: AttachmentRecord }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const users = entityManager.getCollection('USER')
  const firstName = useEntityValue(users, 'add change remove', () =>
    users.get(addedBy)?.getFirstName(),
  )
  const userName = addedBy === entityManager.user?.id ? t('You') : (firstName ?? t('Unknown'))
  const date = addedAt ? DateUtils.getFormattedDateShort(t, addedAt) : ''
  return (
    <Text numberOfLines={1} style={[typography.caption, { color: colors.quiet }]}>
      {t('By {{userName}}, {{date}}', { userName, date })}
    </Text>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  area: { flex: 1, gap: space.edge, alignSelf: 'stretch', paddingEnd: space.part },
  texts: { flex: 1, gap: 2 },
})
