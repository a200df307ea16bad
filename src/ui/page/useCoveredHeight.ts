import { Platform } from 'react-native'
import { useKeyboard } from '../kit/useKeyboard'

/** There a list keeps clear of the keyboard by itself, and scrolls to the focused field. */
const MAKES_ROOM = Platform.OS === 'ios'

/** How much of a page with a list of fields has to stay free for the keyboard. */
export function useCoveredHeight(): number {
  const { height } = useKeyboard()
  return MAKES_ROOM ? 0 : height
}
