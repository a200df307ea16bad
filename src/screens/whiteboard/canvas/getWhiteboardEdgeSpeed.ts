import type { Point } from '../../../layout/engine/types'
import type { HeldPlace } from '../../../ui/canvas/useEdgeScroll'

/** In units of the canvas a millisecond. */
const SPEED = 0.6

/** On each side, as a part of the view. */
const EDGE = 0.1

function getWay(at: number, length: number): number {
  'worklet'
  if (at < EDGE * length) return -1
  return at > (1 - EDGE) * length ? 1 : 0
}

/** In a corner the board moves sideways only. */
export function getWhiteboardEdgeSpeed({ finger, view }: HeldPlace): Point {
  'worklet'
  const across = getWay(finger.x, view.width)
  const down = across === 0 ? getWay(finger.y, view.height) : 0
  return { x: across * SPEED, y: down * SPEED }
}
