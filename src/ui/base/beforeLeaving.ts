import { AppState } from 'react-native'
import { runCallback } from '../../app/runCallback'

const waiting = new Set<() => void>()

/**
 * Runs this each time the app leaves the screen, since it may never run again: what the user takes for
 * done has to be stored by then. Returns what forgets it.
 */
export function beforeLeaving(run: () => void): () => void {
  waiting.add(run)
  return () => void waiting.delete(run)
}

AppState.addEventListener('change', (state) => {
  if (state === 'active') return
  for (const run of [...waiting]) runCallback('beforeLeaving', run)
})
