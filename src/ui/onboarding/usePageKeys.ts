import type { RefObject } from 'react'
import type { ScrollView } from 'react-native'

/** Phones know fingers only. */
export function usePageKeys(
  _scroller: RefObject<ScrollView | null>,
  _onTurn: (way: 1 | -1) => void,
): void {}
