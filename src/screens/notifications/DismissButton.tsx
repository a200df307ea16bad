import { useTranslation } from '../../i18n/useTranslation'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { FontIcon } from '../../ui/icons/FontIcon'
import { IconButton } from '../../ui/kit/IconButton'
import type { CardProps } from './cardProps'
import { dismissNotification } from './dismissNotification'

/** Longer than two presses of a double press lie apart. */
const SETTLED = 300

let dismissedAt = Number.NEGATIVE_INFINITY

/**
 * The next card moves up under the finger: the second half of a double press isn't meant for it. Who
 * dismisses one after the other isn't held up.
 */
function dismissOnce(...args: Parameters<typeof dismissNotification>): void {
  const now = performance.now()
  if (now - dismissedAt < SETTLED) return
  dismissedAt = now
  dismissNotification(...args)
}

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
