import { push } from '../platform/push'
import { GROUPS } from './pushGroups'
import { Store } from './store'

interface ShownNotification {
  notificationId?: string
  googleMessageId?: string
}

const KEY = 'localFcmNotifications'

/** Remembers a notification of the tray, so that it can go when the user dismisses it in the app. */
export function persistNotification({ notificationId, googleMessageId }: ShownNotification): void {
  if (!notificationId) return
  Store.change<ShownNotification[]>(KEY, (shown) => [
    ...(shown ?? []),
    { notificationId, googleMessageId },
  ])
}

/** Takes a notification that the user dismissed in the app out of the tray and out of that memory. */
export function removeShownNotification(notificationId: string): void {
  push.removeDelivered(notificationId)
  Store.change<ShownNotification[]>(KEY, (stored) => {
    const shown = stored ?? []
    const others = shown.filter((each) => each.notificationId !== notificationId)
    if (others.length === shown.length) return undefined
    // Android leaves a group's summary standing when the app removes the last of its notifications.
    if (others.length === 0) removeSummaries()
    return others
  })
}

function removeSummaries(): void {
  for (const { id } of Object.values(GROUPS)) push.removeDelivered(id)
}
