import { useTranslation } from '../../i18n/useTranslation'
import { useWhenOnline } from '../kit/useWhenOnline'
import { OfflineBanner } from '../page/OfflineBanner'
import type { SearchSession } from './SearchSession'

/** Tells that only the device has been searched, until there is a network again. */
export function PartialHits({ session }: { session: SearchSession }) {
  const { t } = useTranslation()
  useWhenOnline(() => session.state.offline && session.retry())
  return (
    <OfflineBanner
      isVisible={session.state.offline}
      text={t('Your device is offline. We can only show you partial search results.')}
      onDismiss={() => session.dismissOffline()}
      onRetry={() => session.retry()}
    />
  )
}
