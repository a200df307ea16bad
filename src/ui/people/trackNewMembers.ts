import { Analytics } from '../../entities/Analytics'
import { Tracking } from '../../entities/Tracking'
import type { MemberInvite } from './memberInvites'

/** How the counters name the making of each kind. */
const creations = { Project: 'Project', Paper: 'Paper', Whiteboard: 'ProjectBoard' }

/** Notes who was added to a document that is in use. */
export function trackNewMembers(
  kind: keyof typeof creations,
  members: readonly MemberInvite[],
): void {
  const count = members.length
  const name = kind.toLowerCase()
  Tracking.track(`${name} invite members`, { count, [`during${creations[kind]}Creation`]: false })
  Tracking.increment(`#${name} invited members`, count)
  for (const { userId } of members) {
    Analytics.trackEvent(kind, `Add Member - ${userId ? 'Existing' : 'New'} Contact`)
  }
}
