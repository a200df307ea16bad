import { type RefObject, useLayoutEffect } from 'react'
import type { View } from 'react-native'
import { useCover } from './ContentBehind'
import { skipDoublePress } from './skipDoublePress'
import { useModalFocus } from './useModalFocus'

/**
 * For what covers the app: it keeps the focus, hides the rest from screen readers, and takes no second
 * half of a double press, nor does what it uncovers. Tells whether it is covered itself.
 */
export function useModalGround(area: RefObject<View | null>): boolean {
  useModalFocus(area, true)
  const isCovered = useCover(true)
  useLayoutEffect(() => {
    skipDoublePress()
    return skipDoublePress
  }, [])
  return isCovered
}
