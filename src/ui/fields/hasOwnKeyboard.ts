import { Platform } from 'react-native'
import { type KeyboardState, keyboard } from '../../platform/keyboard'

let isFound = false

/** Whether Enter leaves people in a field to type on. On the screen it puts the keyboard away, which covers much there. */
export const hasOwnKeyboard = (): boolean =>
  Platform.OS === 'web' && (isFound || matchMedia('(pointer: fine)').matches)

/** Tablets may have a real one, too: nothing else sends a Tab while no keyboard is on the screen. */
function findKeyboard({ key }: KeyboardEvent): void {
  if (key === 'Tab' && !keyboard.getState().isOpen) isFound = true
}

/** The bar that tablets show above a real one is lower. */
const LOWEST_KEYBOARD = 150

/** Whoever has taken theirs off types on the screen again. */
function loseKeyboard({ height, barHeight }: KeyboardState): void {
  if (height - barHeight > LOWEST_KEYBOARD) isFound = false
}

if (Platform.OS === 'web') {
  document.addEventListener('keydown', findKeyboard, { capture: true })
  keyboard.addListener(loseKeyboard)
}
