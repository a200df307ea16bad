import { AppState } from 'react-native'
import { EventBus } from '../../basics/eventBus'
import { runCallback } from '../../basics/runCallback'

const waiting = new Set<() => void>()

/**
 * Runs this each time the app leaves the screen, since it may never run again, and at a sign-out, after
 * which nothing more can be written for this user: what they take for done has to be stored by then.
 * Returns what forgets it.
 */
export function beforeLeaving(run: () => void): () => void {
  waiting.add(run)
  return () => void waiting.delete(run)
}

/** For whoever reads right now what others may still hold back. */
export function storeWaiting(): void {
  for (const run of [...waiting]) runCallback('beforeLeaving', run)
}

AppState.addEventListener('change', (state) => {
  if (state !== 'active') storeWaiting()
})
EventBus.on('beforeLogout', storeWaiting)
EventBus.on('loggingOut', storeWaiting)
