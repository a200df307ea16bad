import { useTranslation } from '../../i18n/useTranslation'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { FontIcon } from '../../ui/icons/FontIcon'
import { IconButton } from '../../ui/kit/IconButton'
import { leadingDebounce } from '../../ui/leadingDebounce'
import type { CardProps } from './cardProps'
import { dismissNotification } from './dismissNotification'

/** The next card moves up under the finger: the second half of a double press isn't meant for it. */
const dismissOnce = leadingDebounce(dismissNotification, 300)

/** Nothing once the notification is dismissed. */
export function DismissButton({ notification, color }: CardProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  if (notification.isDismissed()) return null
  return (
    <IconButton
      icon={(look) => <FontIcon name="close" {...look} />}
      label={t('Dismiss')}
      size={28}
      color={color}
      onPress={() => dismissOnce(notification, entityManager)}
    />
  )
}
