import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'

function follow(redraw: () => void): () => void {
  const subscription = AppState.addEventListener('change', redraw)
  return () => subscription.remove()
}

/** Off while other apps or browser tabs cover this one, which goes on hearing of changes. */
export const useIsAppShown = (): boolean =>
  useSyncExternalStore(follow, () => AppState.currentState !== 'background')
