import type { Service } from '../../api/Service'
import { push } from '../../platform/push'
import { log } from '../log'
import { getNotificationTokenSoon } from '../pushToken'

/** Ends what the signed-out user would still see on this device. The logout doesn't wait for it. */
export async function releaseDevice(service: Service): Promise<void> {
  log('FCM: User logged out, deregistering device')
  const { authToken } = service
  // The next user may be quicker than the push service: then the device, and what it shows, is theirs.
  const isTaken = () => Boolean(service.authToken) && service.authToken !== authToken
  try {
    push.setBadge(0)
    push.removeAllDelivered()
    const token = await getNotificationTokenSoon()
    if (!token) throw new Error('No push token')
    if (isTaken()) return
    log('FCM: got FCM token, unregistering device and removing all local notifications')
    await unregisterDevice(service, token)
  } catch (error) {
    log('FCM: getFCMToken failed, device may not be deregistered', error)
  } finally {
    // More may have come for the signed-out user meanwhile.
    if (!isTaken()) push.removeAllDelivered()
  }
}

function unregisterDevice(service: Service, token: string): Promise<void> {
  return new Promise((resolve) => {
    service.sns().unregisterDeviceForAnyUser(token, () => resolve())
  })
}
