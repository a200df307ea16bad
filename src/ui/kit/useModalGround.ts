import type { RefObject } from 'react'
import type { View } from 'react-native'
import { useCover } from './ContentBehind'
import { useModalFocus } from './useModalFocus'
import { useSkipDoublePress } from './useSkipDoublePress'

/**
 * For what covers the app: it keeps the focus, hides the rest from screen readers, and takes no second
 * half of a double press, nor does what it uncovers. Tells whether it is covered itself.
 */
export function useModalGround(area: RefObject<View | null>): boolean {
  useModalFocus(area, true)
  const isCovered = useCover(true)
  useSkipDoublePress()
  return isCovered
}
