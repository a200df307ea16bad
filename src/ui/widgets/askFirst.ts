import type { Translate } from '../../i18n/lookup'
import { showAlert } from '../../platform/alerts'

interface Question {
  t: Translate
  title: string
  message: string
  /** On the button that does it; "Yes" unless given. */
  answer?: string
  /** Nothing is lost by it. */
  canUndo?: boolean
  onConfirm: () => void
  /** Told of any other way out. */
  onCancel?: () => void
}

/** Asks before what can't be undone. */
export function askFirst({
  t,
  title,
  message,
  answer,
  canUndo = false,
  onConfirm,
  onCancel,
}: Question): void {
  showAlert({
    title,
    message,
    buttons: [
      { text: t('Cancel'), style: 'cancel', onPress: onCancel },
      {
        text: answer ?? t('Yes'),
        style: canUndo ? undefined : 'destructive',
        onPress: onConfirm,
      },
    ],
    dismissable: true,
    onDismiss: onCancel,
  })
}
