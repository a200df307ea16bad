import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../app/eventBus'
import { useTranslation } from '../../i18n/useTranslation'
import { useForceRender } from '../base/useForceRender'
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
  /** What is known of it. Whoever is let in while they wait here needn't ask again. */
  document?: object | null
}

/** In the place of what the device doesn't hold, or not yet. */
export function MissingPlace({
  isLoading = false,
  hasBack = true,
  onRetry,
  document = null,
}: MissingPlaceProps) {
  const { t } = useTranslation()
  useForceRender(EventBus, 'app:network')
  const { isOnline, isApiOnline } = appInstance.controller ?? {}
  // A call that has just got no answer is known before a network that leads nowhere is.
  const isUnanswered = !isLoading && isApiOnline === false
  const isOffline = onRetry !== undefined && (isOnline === false || isUnanswered)
  const retry = () => {
    if (!isLoading) onRetry?.()
  }
  useWhenOnline(retry)
  const followDocument = useEffectEvent(retry)
  useEffect(() => {
    if (document) followDocument()
  }, [document])
  // Calls are repeated for a while before they fail: without a network nobody has to wait for that.
  const isAwaited = isLoading && !isOffline
  return (
    <Page
      title={isAwaited ? '' : isOffline ? t('Offline') : t('Not Found')}
      width="window"
      bar={{ leftAction: hasBack ? 'BACK' : null }}
    >
      {isAwaited ? (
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
          action={
            onRetry && !isLoading
              ? { label: t('Try again'), kind: 'outlined', onPress: onRetry }
              : undefined
          }
        />
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
