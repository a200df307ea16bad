import { push } from '../platform/push'
import { GROUPS } from './pushGroups'
import { Store } from './store'

interface ShownNotification {
  notificationId?: string
  googleMessageId?: string
}

const KEY = 'localFcmNotifications'

const SUMMARY_IDS: readonly string[] = Object.values(GROUPS).map(({ id }) => id)

/**
 * Remembers a notification of the tray, so that it can go when the user dismisses it in the app. A
 * summary, which comes here when it is pressed, goes with the last of them.
 */
export function persistNotification({ notificationId, googleMessageId }: ShownNotification): void {
  if (!notificationId || SUMMARY_IDS.includes(notificationId)) return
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
    if (others.length === 0) for (const id of SUMMARY_IDS) push.removeDelivered(id)
    return others
  })
}
