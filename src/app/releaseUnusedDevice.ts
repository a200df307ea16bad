import type { Service } from '../api/Service'
import { log } from './log'
import { getNotificationToken } from './pushToken'

const PATIENCE = 5000

/**
 * Nobody is signed in, so nobody's notifications belong here. The start waits for the push token
 * only a moment, as some devices never get one; a late one still counts until somebody signs in.
 */
export function releaseUnusedDevice(service: Service): Promise<void> {
  log('FCM: No auth token, deregistering device')
  return new Promise((proceed) => {
    const giveUp = () => {
      log('FCM: No FCM token available, continuing setup')
      proceed()
    }
    const timer = setTimeout(giveUp, PATIENCE)
    const release = (token: string) => {
      if (service.isAuthenticated()) return
      log('FCM: got FCM token, unregistering device and continuing setup')
      service.sns().unregisterDeviceForAnyUser(token, () => {})
    }
    getNotificationToken()
      .then(release, (error) => log('FCM: getFCMToken failed, continuing setup', error))
      .finally(() => {
        clearTimeout(timer)
        proceed()
      })
  })
}
