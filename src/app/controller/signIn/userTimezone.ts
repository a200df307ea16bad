import { Store } from '../../../basics/disk/store'
import { isPlace } from '../../../models/people/timeZones'
import type { Controller } from '../Controller'

/** Under which the store keeps where this device was last. */
const KEY = 'seenTimezone'

/**
 * The service reminds and repeats by the user's time zone. A device gives its own only when that is news: two
 * of them in two zones would else undo each other's for ever.
 */
export function checkAndSetUserTimezone({ entityManager }: Controller): void {
  const user = entityManager?.user
  if (!user) return
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions()
  const zone = isPlace(timeZone) ? timeZone : 'UTC'
  const held = user.get('timezone')
  const isNews = isPlace(zone) && Store.read(KEY) !== zone
  const isBetter = !user.hasTimezone() || (isPlace(zone) && !isPlace(held))
  if (held !== zone && (isNews || isBetter)) {
    const patches = entityManager.createPatchBuilder().update('timezone', zone).getPatches()
    entityManager.updateEntity({ entity: user, patches })
  }
  if (isNews) Store.set(KEY, zone)
}
