import { Platform } from 'react-native'
import { useKeyboard } from '../kit/useKeyboard'

/** There a list keeps clear of the keyboard by itself, and scrolls to the focused field. */
const MAKES_ROOM = Platform.OS === 'ios'

/** How much of a page has to stay free for the keyboard. With `hasList` it holds such a list. */
export function useCoveredHeight(hasList = true): number {
  const { height } = useKeyboard()
  return MAKES_ROOM && hasList ? 0 : height
}
