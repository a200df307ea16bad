import { useTranslation } from '../../i18n/useTranslation'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { FontIcon } from '../../ui/icons/FontIcon'
import { IconButton } from '../../ui/kit/IconButton'
import type { CardProps } from './cardProps'
import { dismissNotification } from './notificationActions'

/** Nobody dismisses what the card doesn't show yet. */
export function DismissButton({ notification, color, showNews }: CardProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  if (!showNews) return null
  return (
    <IconButton
      icon={(look) => <FontIcon name="close" {...look} />}
      label={t('Dismiss')}
      size={28}
      color={color}
      onPress={() => showNews(notification.id) || dismissNotification(notification, entityManager)}
    />
  )
}
