import { Analytics } from '../../entities/Analytics'
import { Tracking } from '../../entities/Tracking'
import type { MemberInvite } from './memberInvites'

/** Notes who was added to a document that is in use. */
export function trackNewMembers(kind: 'Project' | 'Paper', members: readonly MemberInvite[]): void {
  const count = members.length
  const name = kind.toLowerCase()
  Tracking.track(`${name} invite members`, { count, [`during${kind}Creation`]: false })
  Tracking.increment(`#${name} invited members`, count)
  for (const { userId } of members) {
    Analytics.trackEvent(kind, `Add Member - ${userId ? 'Existing' : 'New'} Contact`)
  }
}
