import { Platform } from 'react-native'
import { type KeyboardState, keyboard } from '../../platform/keyboard'

let isFound = false

/** Enter puts away a keyboard on the screen, which covers what is there. On a real one people type on. */
export const hasOwnKeyboard = (): boolean =>
  Platform.OS === 'web' && (isFound || matchMedia('(pointer: fine)').matches)

/** Tablets may have one too: that on the screen is only there while a field has the focus. */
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
