import { useTranslation } from '../../i18n/useTranslation'
import type { NotificationPages } from './NotificationPages'

/** What is said, and offered, while notifications are missing. */
export function useLoadProblem(pages: NotificationPages) {
  const { t } = useTranslation()
  if (!pages.hasFailed) return null
  return {
    text: t('Unable to load notifications. Please check your internet connection.'),
    action: {
      kind: 'outlined',
      label: t('Try again'),
      isBusy: pages.loading,
      onPress: () => pages.retry(),
    },
  } as const
}
