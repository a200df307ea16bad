import { Platform } from 'react-native'
import { useKeyboard } from '../kit/window/useKeyboard'

/** On iOS a list keeps clear of the keyboard by itself, and scrolls to the focused field. */
const LISTS_MAKE_ROOM = Platform.OS === 'ios'

/** How much of a page has to stay free for the keyboard. */
export function useCoveredHeight(hasList = true): number {
  const { height } = useKeyboard()
  return LISTS_MAKE_ROOM && hasList ? 0 : height
}
