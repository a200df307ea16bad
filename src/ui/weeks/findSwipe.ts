import type { PanGesture } from './usePanResponder'

/** To which side the content was pushed. */
export type Swipe = 'LEFT' | 'RIGHT'

/** A swipe goes over the middle of the window, for at least a third of its width. */
export function findSwipe({ x0, moveX, dx }: PanGesture, width: number): Swipe | null {
  if (dx === 0 || Math.abs(x0 - moveX) <= width / 3) return null
  const middle = width / 2
  if (x0 < middle && moveX > middle) return 'RIGHT'
  if (x0 > middle && moveX < middle) return 'LEFT'
  return null
}
