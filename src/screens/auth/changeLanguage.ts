import { appInstance } from '../../app/appInstance'
import { i18n } from '../../i18n/i18n'

/** Switches the app's language at once; the service keeps it for a signed-in user. */
export function changeLanguage(language: string): void {
  void i18n.changeLanguage(language)
  // Without waiting for the texts: the service has to hear the last choice last.
  const entityManager = appInstance.controller?.entityManager
  if (entityManager?.user) {
    entityManager.queueCustomMessage({ messageType: 'UPDATE_USER_LANGUAGE', data: { language } })
  }
}
