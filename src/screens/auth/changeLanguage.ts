import { appInstance } from '../../app/appInstance'
import { i18n } from '../../i18n/i18n'

/** Switches the app's language at once; the service keeps it for a signed-in user. */
export async function changeLanguage(language: string): Promise<void> {
  await i18n.changeLanguage(language)
  const entityManager = appInstance.controller?.entityManager
  if (entityManager?.user) {
    entityManager.queueCustomMessage({ messageType: 'UPDATE_USER_LANGUAGE', data: { language } })
  }
}
