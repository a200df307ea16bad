import { useSyncExternalStore } from 'react'
import { type KeyboardState, keyboard } from '../../../platform/keyboard'

/** Whether the keyboard is up, and how much of the window it covers. */
export function useKeyboard(): KeyboardState {
  return useSyncExternalStore(keyboard.addListener, keyboard.getState)
}
