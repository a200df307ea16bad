import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { showAlert } from '../../../platform/alerts'

/**
 * Stands in a `Boundary` for what lies over the app and can't be drawn. It says so and closes: else whoever
 * has opened it would press in vain from then on.
 */
export function BrokenLayer({ onClose }: { onClose?: () => void }) {
  const { t } = useTranslation()
  const giveUp = useEffectEvent(() => {
    showAlert({
      title: t('Error'),
      message: t('An unexpected error occurred. Please try again later.'),
    })
    onClose?.()
  })
  useEffect(() => giveUp(), [])
  return null
}
