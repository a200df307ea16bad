import { device } from '../../platform/device'
import { push } from '../../platform/push'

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
