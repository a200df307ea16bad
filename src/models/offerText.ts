import { log } from '../app/log'
import { i18n } from '../i18n/i18n'
import { showAlert } from '../platform/alerts'
import { copyText } from '../platform/clipboard'

/** What the user has written for something that has gone stands nowhere else: it can be copied. */
export function offerText(
  text: string,
  forget: () => void,
  title: string = i18n.t('What you were writing here wasn’t sent'),
): void {
  const copy = () => {
    copyText(text).then(forget, (error) => log('UI: unable to copy an unsent text', error))
  }
  showAlert({
    title,
    message: text,
    buttons: [
      { text: i18n.t('Discard'), style: 'destructive', onPress: forget },
      { text: i18n.t('Copy text'), onPress: copy },
    ],
  })
}
