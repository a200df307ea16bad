import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { EmptyState } from '../kit/EmptyState'
import { Loader } from '../widgets/Loader'
import { Page } from './Page'

interface MissingPlaceProps {
  isLoading?: boolean
  /** Off for visitors, who have only this screen. */
  hasBack?: boolean
  /** Without it, nothing more can be done about it. */
  onRetry?: () => void
}

/** In the place of what the device doesn't hold, or not yet. */
export function MissingPlace({ isLoading = false, hasBack = true, onRetry }: MissingPlaceProps) {
  const { t } = useTranslation()
  return (
    <Page
      title={isLoading ? '' : t('Not Found')}
      width="window"
      bar={{ leftAction: hasBack ? 'BACK' : null }}
    >
      {isLoading ? (
        <View role="status" aria-label={t('Loading…')} style={styles.loading}>
          <Loader />
        </View>
      ) : (
        <EmptyState
          drawing="search"
          text={t('Not Found')}
          action={onRetry && { label: t('Try again'), kind: 'outlined', onPress: onRetry }}
        />
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
