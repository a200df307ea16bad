import type { RefObject } from 'react'
import type { ScrollView } from 'react-native'

/** Phones know fingers only. */
export function useMouseSwipe(
  _scroller: RefObject<ScrollView | null>,
  _onRelease?: (swipe: { from: number; to: number }) => void,
): void {}
