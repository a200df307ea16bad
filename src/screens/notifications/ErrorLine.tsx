import { StyleSheet, View } from 'react-native'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import type { NotificationModel } from '../../models/notifications/NotificationModel'
import { FontIcon } from '../../ui/icons/FontIcon'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { Text } from '../../ui/widgets/Text'
import type { CardProps } from './cardProps'

type Data = NotificationModel['attributes']['data']

/** What is said of something that the user may not see any more, and of what didn't come. */
function getProblems(data: Data): readonly [closed: TextKey, missing: TextKey] {
  if (data.taskId) return TASK
  if (data.projectBoardId || data.projectBoardItemId) {
    return ['You no longer have access to this Whiteboard', 'The Whiteboard could not be loaded']
  }
  if (data.paperId || data.paperItemId) {
    return ['You no longer have access to this Mind Map', 'The Mind Map could not be loaded']
  }
  if (data.discussionId || data.discussionMessageId) {
    return ['You no longer have access to this chat', 'The chat could not be loaded']
  }
  if (data.projectId) {
    return ['You no longer have access to this Task Board', 'The Task Board could not be loaded']
  }
  return TASK
}

const TASK = ['You no longer have access to this task', 'The task could not be loaded'] as const

/** Why the card doesn't show what the notification is about. */
export function ErrorLine({ notification, content }: CardProps) {
  const { t } = useTranslation()
  const { failure } = content
  if (!failure) return null
  const [closed, missing] = getProblems(notification.get('data'))
  const isClosed = failure === 'NOT_FOUND' || failure === 'PERMISSION_DENIED'
  return (
    <View style={styles.line}>
      <FontIcon name="cancel" size={16} color="#cc0000" />
      <Text style={styles.text}>{t(isClosed ? closed : missing)}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.part, marginTop: 2 },
  text: { ...typography.body2, flex: 1 },
})
