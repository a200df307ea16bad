import { Tracking } from '../../entities/Tracking'
import type { Translate } from '../../i18n/lookup'
import { showAlert } from '../../platform/alerts'

/** Lets the user leave a tour before its end, if they mean it. */
export function askToQuit(t: Translate, onQuit: () => void): void {
  const quit = () => {
    Tracking.track('OB user exit')
    onQuit()
  }
  showAlert({
    title: t('Quit guide?'),
    message: t(
      'You can access our interactive guides at any time in our support section found in the menu.',
    ),
    buttons: [{ text: t('NO, CONTINUE') }, { text: t('YES, QUIT GUIDE'), onPress: quit }],
  })
}
