import type { EntityManager } from '../../entities/EntityManager'

/** Dismisses all notifications up to the newest one held, here at once and then on the server. */
export function dismissAll(entityManager: EntityManager): void {
  const notifications = entityManager.getCollection('NOTIFICATION')
  const timestamp = notifications.getFirstNotificationTimestamp()
  if (!timestamp) return
  notifications.dismissAllNotifications(timestamp)
  entityManager.queueCustomMessage({
    messageType: 'DISMISS_ALL_NOTIFICATIONS',
    data: { timestamp },
  })
}
