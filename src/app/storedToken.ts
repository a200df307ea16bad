import { i18n } from '../i18n/i18n'
import { showAlert } from '../platform/alerts'
import { secureStore } from '../platform/secureStore'
import { log } from './log'
import { TOKEN_ENTRY } from './tokenEntry'

const ATTEMPTS = 3
const PAUSE = 1000

/**
 * The token of the sign-in that is to be restored, or null. A store that can't be read doesn't
 * count as signed out, which would end the user's notifications: it is tried again, in the end
 * when the user says so.
 */
export async function readStoredToken(): Promise<string | null> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      const entry = await secureStore.getPassword(TOKEN_ENTRY.service)
      return entry?.password || null
    } catch (error) {
      log('BK: Keychain cannot be accessed', error)
      if (attempt % ATTEMPTS === 0) await askToTryAgain()
      else await new Promise((resolve) => setTimeout(resolve, PAUSE))
    }
  }
}

function askToTryAgain(): Promise<void> {
  return new Promise((onPress) => {
    showAlert({
      title: i18n.t('Unable to start'),
      message: i18n.t('Your saved sign-in can’t be read from this device.'),
      buttons: [{ text: i18n.t('Try again'), onPress }],
    })
  })
}
