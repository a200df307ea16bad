import { Platform, useWindowDimensions } from 'react-native'
import { useKeyboard } from './useKeyboard'

/** Less than this has room for what is typed and what belongs to it, and for little else. */
export const LOW = 300

/** How much of the window stays free above the keyboard. */
export function useFreeHeight(): number {
  const { height } = useWindowDimensions()
  const keyboard = useKeyboard()
  // In browsers the window's height is already without what the keyboard covers.
  return height - (Platform.OS === 'web' ? keyboard.barHeight : keyboard.height)
}

/** Whether somebody types where the keyboard leaves little, as on a phone that is held sideways. */
export function useIsTypingLow(low = LOW): boolean {
  const { isOpen } = useKeyboard()
  return useFreeHeight() < low && isOpen
}
