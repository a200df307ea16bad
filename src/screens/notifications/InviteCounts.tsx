import { useTranslation } from '../../i18n/useTranslation'
import { typography } from '../../ui/kit/typography'
import { Text } from '../../ui/widgets/Text'
import type { CardProps } from './cardProps'

/** What somebody who invites the user has already sent them. */
export function InviteCounts({ notification }: CardProps) {
  const { t } = useTranslation()
  const { numberMessagesReceived = 0, numberTasksReceived = 0 } = notification.get('data')
  const numberOfMessages =
    numberMessagesReceived > 0 && t('{{count}} message', { count: numberMessagesReceived })
  const numberOfTasks =
    numberTasksReceived > 0 && t('{{count}} task', { count: numberTasksReceived })
  const numberOfEntities = numberOfMessages || numberOfTasks
  if (!numberOfEntities) return null
  return (
    <Text style={typography.body2}>
      {numberOfMessages && numberOfTasks
        ? t('They have sent you {{numberOfMessages}} and {{numberOfTasks}}', {
            numberOfMessages,
            numberOfTasks,
          })
        : t('They have sent you {{numberOfEntities}}', { numberOfEntities })}
    </Text>
  )
}
