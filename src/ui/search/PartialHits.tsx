import { useTranslation } from '../../i18n/useTranslation'
import { Banner } from '../kit/Banner'
import type { SearchSession } from './SearchSession'

/** Tells that only the device has been searched. */
export function PartialHits({ session }: { session: SearchSession }) {
  const { t } = useTranslation()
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
