import { Analytics } from '../../entities/Analytics'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type {
  NotificationAttributes,
  NotificationModel,
} from '../../models/notifications/NotificationModel'

/** Takes a notification off the new ones, once the press has shown. */
export function dismissNotification(
  notification: NotificationModel,
  entityManager: EntityManager,
): void {
  requestAnimationFrame(() => {
    if (notification.isDismissed()) return
    const patches = new PatchBuilder<NotificationAttributes>().update('dismissed', true)
    entityManager.updateEntity({ entity: notification, patches: patches.getPatches() })
    Analytics.trackEvent('Notifications', 'Dismissed')
  })
}
