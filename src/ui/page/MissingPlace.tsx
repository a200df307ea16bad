import { StyleSheet, View } from 'react-native'
import { appInstance } from '../../app/appInstance'
import { useTranslation } from '../../i18n/useTranslation'
import { EmptyState } from '../kit/EmptyState'
import { useWhenOnline } from '../kit/useWhenOnline'
import { Loader } from '../widgets/Loader'
import { Page } from './Page'

interface MissingPlaceProps {
  isLoading?: boolean
  /** Off for visitors, who have only this screen. */
  hasBack?: boolean
  /** Also called when the network is back. Without it, nothing more can be done about it. */
  onRetry?: () => void
}

/** In the place of what the device doesn't hold, or not yet. */
export function MissingPlace({ isLoading = false, hasBack = true, onRetry }: MissingPlaceProps) {
  const { t } = useTranslation()
  const isOffline = onRetry !== undefined && appInstance.controller?.isOnline === false
  useWhenOnline(() => !isLoading && onRetry?.())
  return (
    <Page
      title={isLoading ? '' : isOffline ? t('Offline') : t('Not Found')}
      width="window"
      bar={{ leftAction: hasBack ? 'BACK' : null }}
    >
      {isLoading ? (
        <View role="status" aria-label={t('Loading…')} style={styles.loading}>
          <Loader />
        </View>
      ) : (
        <EmptyState
          drawing={isOffline ? 'offline' : 'search'}
          text={
            isOffline
              ? t('Your device is offline. This will open as soon as it is back online.')
              : t('Not Found')
          }
          action={onRetry && { label: t('Try again'), kind: 'outlined', onPress: onRetry }}
        />
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
