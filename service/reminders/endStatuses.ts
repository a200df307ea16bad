import type { Context } from '../context'
import type { UserRecord } from '../entities/records'
import { indexes, WAITING } from '../store/indexes'
import { amend } from '../sync/amend'
import type { Change } from '../sync/changes'

/** People who set a status for a while are simply there again afterwards. */
const NONE = {
  presenceStatusType: 'ONLINE',
  presenceStatusText: '',
  presenceStatusClearType: 'NEVER',
  presenceStatusClearAt: null,
}

const getEnd = ({ presenceStatusClearAt }: UserRecord) =>
  Date.parse(String(presenceStatusClearAt ?? ''))

/** Ends the statuses whose time is over; gives the time of the next. */
export function endStatuses(context: Context): number {
  const { store, clock } = context
  const now = clock.now()
  let next = Number.POSITIVE_INFINITY
  for (const user of store.find(indexes.statusesToEnd, WAITING)) {
    const end = getEnd(user)
    if (end > now) next = Math.min(next, end)
    else amend(context, 'USER', user._id, NONE)
  }
  return next
}

export function watchStatuses({ alarm }: Context, { type, after }: Change): void {
  if (type === 'USER') alarm.setFor(getEnd(after as UserRecord))
}
