import { useTranslation } from '../../i18n/useTranslation'
import { Banner } from '../kit/Banner'

interface OfflineBannerProps {
  isVisible: boolean
  /** What may be missing. */
  text: string
  onDismiss: () => void
  onRetry: () => void
}

/** Over what the device holds while the rest of it can't be had. */
export function OfflineBanner({ onDismiss, onRetry, ...banner }: OfflineBannerProps) {
  const { t } = useTranslation()
  return (
    <Banner
      {...banner}
      icon="wifi-strength-off"
      actions={[
        { label: t('DISMISS'), onPress: onDismiss },
        { label: t('RETRY'), onPress: onRetry },
      ]}
    />
  )
}
