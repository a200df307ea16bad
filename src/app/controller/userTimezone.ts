import type { Controller } from './Controller'

/** Takes the device's time zone for a user who has none yet, and tells the server. */
export function checkAndSetUserTimezone({ entityManager }: Controller): void {
  const user = entityManager?.user
  if (!user || user.hasTimezone()) return
  const patches = entityManager
    .createPatchBuilder()
    .update('timezone', Intl.DateTimeFormat().resolvedOptions().timeZone)
    .getPatches()
  entityManager.updateEntity({ entity: user, patches })
}
