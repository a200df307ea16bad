import { ActivityIndicator } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { theme } from '../../ui/kit/theme'

/** Stands where something of a card is still missing. */
export function Waiting() {
  const { t } = useTranslation()
  return (
    <ActivityIndicator aria-label={t('Loading…')} size="small" color={theme.colors.onSurface} />
  )
}
