import { type RefObject, useEffect, useLayoutEffect } from 'react'
import type { View } from 'react-native'
import { hideContentBehind } from './ContentBehind'
import { skipDoublePress } from './skipDoublePress'
import { useModalFocus } from './useModalFocus'

/**
 * For what covers the app: it keeps the focus, hides the rest from screen readers, and takes no second
 * half of a double press, nor does what it uncovers.
 */
export function useModalGround(area: RefObject<View | null>): void {
  useModalFocus(area, true)
  useEffect(hideContentBehind, [])
  useLayoutEffect(() => {
    skipDoublePress()
    return skipDoublePress
  }, [])
}
