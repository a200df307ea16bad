import type { Translate } from '../../i18n/lookup'
import { showAlert } from '../../platform/alerts'

interface Question {
  t: Translate
  title: string
  message: string
  onConfirm: () => void
}

/** Asks before what can't be undone. */
export function askFirst({ t, title, message, onConfirm }: Question): void {
  showAlert({
    title,
    message,
    buttons: [
      { text: t('Cancel'), style: 'cancel' },
      { text: t('Yes'), onPress: onConfirm },
    ],
    dismissable: true,
  })
}
