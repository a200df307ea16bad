import { log } from '../../../log'
import { device } from '../../../platform/device'
import { push } from '../../../platform/push'
import type { Controller } from '../Controller'

/** Has the service push the signed-in user's notifications to this device. Never fails. */
export async function setupPushNotifications(controller: Controller): Promise<void> {
  const user = controller.getUser()
  if (!user) return
  log('FCM: setupPushNotifications started')
  // Whatever the user answers: the permission may still be given later, in the system's settings.
  if (device.systemName !== 'ios') await push.requestPermission().catch(() => {})
  // Whoever is asked may take their time, and sign out meanwhile.
  if (controller.getUser() === user) await controller.pushRegistration.register()
}
