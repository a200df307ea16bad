import type { Context } from '../../context'
import { findNotifications } from '../../notifications/findNotifications'
import { type Author, publish } from '../publish'
import { readText } from '../read'

/** Clients do the same to theirs, without raising versions. */
export function dismissAllNotifications(
  context: Context,
  data: Record<string, unknown>,
  author: Author,
): void {
  const timestamp = readText(data, 'timestamp')
  for (const notification of findNotifications(context.store, author.userId)) {
    if (notification.dismissed || notification.timestamp > timestamp) continue
    context.store.put('NOTIFICATION', { ...notification, dismissed: true })
  }
  publish(context, [author.userId], author, 'DISMISS_ALL_NOTIFICATIONS', { timestamp })
}
