import { useTranslation } from '../../i18n/useTranslation'
import { Banner } from '../kit/Banner'
import { useWhenOnline } from '../kit/useWhenOnline'
import type { SearchSession } from './SearchSession'

/** Tells that only the device has been searched, until there is a network again. */
export function PartialHits({ session }: { session: SearchSession }) {
  const { t } = useTranslation()
  useWhenOnline(() => session.state.offline && session.retry())
  return (
    <Banner
      isVisible={session.state.offline}
      icon="wifi-strength-off"
      text={t('Your device is offline. We can only show you partial search results.')}
      actions={[
        { label: t('DISMISS'), onPress: () => session.dismissOffline() },
        { label: t('RETRY'), onPress: () => session.retry() },
      ]}
    />
  )
}
