import type { View } from 'react-native'
import type { Edges } from './dragGeometry'

/** Where a view is in the window, also while it or what is around it moves. */
export function findWindowPlace(view: View | null): Edges | null {
  // Tests draw views that are nowhere.
  if (typeof view?.getBoundingClientRect !== 'function') return null
  const { left, top, right, bottom } = view.getBoundingClientRect()
  return { left, top, right, bottom }
}
