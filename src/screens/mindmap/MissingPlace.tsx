import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { EmptyState } from '../../ui/kit/EmptyState'
import { Page } from '../../ui/page/Page'
import { Loader } from '../../ui/widgets/Loader'

interface MissingPlaceProps {
  isLoading: boolean
  onRetry: () => void
}

/** In the place of a mind map or a branch that the device doesn't hold, or not yet. */
export function MissingPlace({ isLoading, onRetry }: MissingPlaceProps) {
  const { t } = useTranslation()
  return (
    <Page title={isLoading ? '' : t('Not Found')} width="window" bar={{ leftAction: 'BACK' }}>
      {isLoading ? (
        <View role="status" aria-label={t('Loading…')} style={styles.loading}>
          <Loader />
        </View>
      ) : (
        <EmptyState
          drawing="search"
          text={t('Not Found')}
          action={{ label: t('Try again'), kind: 'outlined', onPress: onRetry }}
        />
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
