import type { PushPayload } from './pushUtils'

const claimed = new Set<string>()

/**
 * Tells whether a pressed notification is still to be acted on. Phones tell twice of one that is pressed
 * before the first screen is there: as any other press, and as what started the app.
 */
export function claimPress({ showing }: PushPayload): boolean {
  if (showing === undefined) return true
  const isNew = !claimed.has(showing)
  claimed.add(showing)
  return isNew
}
