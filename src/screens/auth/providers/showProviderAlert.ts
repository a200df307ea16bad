import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/tables'
import { showAlert } from '../../../platform/alerts'

const FAILURE =
  'Please try again later. If the problem persists, contact a Tovra administrator.' satisfies TextKey

/** Only its button closes it. */
export function showProviderAlert(title: TextKey, message: TextKey = FAILURE): void {
  showAlert({ title: i18n.t(title), message: i18n.t(message), buttons: [{ text: i18n.t('OK') }] })
}
