import { device } from '../../platform/device'
import { push } from '../../platform/push'
import { log, redact } from '../log'
import { getNotificationToken } from '../pushToken'
import { getDeviceInfo } from '../pushUtils'
import type { Controller } from './Controller'

/** Has the service push the signed-in user's notifications to this device. Never fails. */
export async function setupPushNotifications(controller: Controller): Promise<void> {
  const user = controller.getUser()
  if (!user) return
  log('FCM: setupPushNotifications started')
  try {
    // Whatever the user answers: the permission may still be given later, in the system's settings.
    if (device.systemName !== 'ios') await push.requestPermission().catch(() => {})
    const deviceInfo = getDeviceInfo(await getNotificationToken())
    // The token may have taken its time, and the user have signed out.
    if (controller.getUser() !== user) return
    log('FCM: setupPushNotifications device', redact(deviceInfo))
    controller.service.sns().register(deviceInfo)
  } catch (error) {
    log('FCM: setupPushNotifications failed, continuing loadInitData', error)
  }
}
