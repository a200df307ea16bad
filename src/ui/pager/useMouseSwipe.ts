import type { RefObject } from 'react'
import type { ScrollView } from 'react-native'

/** Only a browser takes a mouse that was released over the button where it was pressed for a press. */
export function ignoreNextClick(_area: unknown): void {}

/** Phones know fingers only. */
export function useMouseSwipe(
  _scroller: RefObject<ScrollView | null>,
  _onRelease?: (swipe: { from: number; to: number }) => void,
): void {}
