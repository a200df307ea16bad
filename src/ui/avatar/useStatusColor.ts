import { useCallback, useEffect, useReducer, useState } from 'react'
import type { UserModel } from '../../models/people/UserModel'
import { UserPresence } from '../../models/people/UserPresence'
import { useClockValue } from '../base/useClockValue'
import { useEntityListener } from '../base/useEntityListener'

const SHOWN_ATTRIBUTES = [
  'lastActiveAt',
  'presenceStatusType',
  'avatarUrl',
  'avatarPalette',
  'fullname',
  'status',
  'contacts',
]
const EVENTS = SHOWN_ATTRIBUTES.map((name) => `change:${name}`).join(' ')

/**
 * The colour of a user's presence. Draws the view again when the user goes offline by being silent,
 * and whenever anything changes that is shown of a user.
 */
export function useStatusColor(user: UserModel): string {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const [presence] = useState(() => createPresence(user, redraw))
  const onChange = useCallback(() => {
    presence.resetStatusTimeout()
    redraw()
  }, [presence])
  useEntityListener(user, EVENTS, onChange)
  useEffect(() => {
    presence.resetStatusTimeout()
    return () => presence.destroy()
  }, [presence])
  // The timer of a device that was asleep has slept too, and who is away or busy has none.
  return useClockValue(() => presence.getStatusColor())
}

/** Its timer waits until the view is shown: one that never is would not stop it. */
function createPresence(user: UserModel, onStatusChange: () => void): UserPresence {
  const presence = new UserPresence({ user, onStatusChange })
  presence.destroy()
  return presence
}
