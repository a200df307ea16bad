import { device } from '../platform/device'
import { push } from '../platform/push'

/** The token under which the service knows this device: on iOS that of the system itself. */
export async function normalizeTokenForPlatform(token: string | null): Promise<string | null> {
  return device.systemName === 'ios' ? push.getApnsToken() : token
}

/** Waits, without limit, until the push service has given this device a token. */
export function getNotificationToken(): Promise<string> {
  return new Promise((resolve, reject) => {
    const stopListening = push.onTokenRefresh((refreshed) => settle(refreshed))
    const settle = async (given: string | null) => {
      try {
        const token = await normalizeTokenForPlatform(given)
        if (!token) return
        stopListening()
        resolve(token)
      } catch (error) {
        stopListening()
        reject(error)
      }
    }
    push.getToken().then(settle, (error) => {
      stopListening()
      reject(error)
    })
  })
}

const TOKEN_PATIENCE = 5000

/** As above, for those who must go on without one: null when none has come within some seconds. */
export function getNotificationTokenSoon(patience = TOKEN_PATIENCE): Promise<string | null> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(null), patience)
    getNotificationToken()
      .then(resolve, reject)
      .finally(() => clearTimeout(timer))
  })
}
