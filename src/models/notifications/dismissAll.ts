import type { EntityManager } from '../../entities/EntityManager'

/**
 * Dismisses all notifications up to a time, here at once and then on the server: up to the newest one
 * held, unless the user has seen less.
 */
export function dismissAll(entityManager: EntityManager, newestSeen?: string | null): void {
  const notifications = entityManager.getCollection('NOTIFICATION')
  const timestamp = newestSeen ?? notifications.getFirstNotificationTimestamp()
  if (!timestamp) return
  notifications.dismissAllNotifications(timestamp)
  entityManager.queueCustomMessage({
    messageType: 'DISMISS_ALL_NOTIFICATIONS',
    data: { timestamp },
  })
}
