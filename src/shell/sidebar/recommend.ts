import { AppConfig } from '../../basics/appConfig'
import { Analytics } from '../../entities/Analytics'
import { Tracking } from '../../entities/Tracking'
import type { Translate } from '../../i18n/lookup'
import { log } from '../../log'
import { shareLink } from '../../platform/share'
import { Toast } from '../../ui/widgets/Toast'

/** Lets the user tell others about the app. */
export async function recommend(t: Translate): Promise<void> {
  const { socialHandle, website } = AppConfig
  const message = t(
    'I manage my daily tasks visually with {{socialHandle}}. Have a look at the website:',
    { socialHandle },
  )
  try {
    const result = await shareLink({ title: t('Recommend Tovra'), message, url: website.url })
    if (result.outcome === 'copied') Toast.show(t('The recommendation has been copied.'))
    if (result.outcome !== 'shared') return
    Analytics.trackEvent('Marketing', 'Share Brisko - Tapped')
    Tracking.track(`menu [share to ${result.target ?? 'android chooser'}]`)
  } catch (error) {
    log('SidebarMenu: The recommendation was not shared', (error as Error).name)
  }
}
