import { appInstance } from '../../app/appInstance'
import { removeCounters } from './counters'

/**
 * Takes away what a forced logout leaves for the user's next sign-in: the changes that weren't sent,
 * and the counters. It comes before the logout, which lets go of the queue.
 */
export function forgetUser(userId: string, onForgotten: () => void): void {
  const queue = appInstance.controller?.outboundMessageManager
  removeCounters(userId, () => {
    // Somebody may have signed the user out meanwhile.
    if (queue?.user?.id === userId) queue.emptyDatabase(onForgotten)
    else onForgotten()
  })
}
