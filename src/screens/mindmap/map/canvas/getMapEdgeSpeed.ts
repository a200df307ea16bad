import type { Point } from '../../../../layout/engine/types'
import type { HeldPlace } from '../../../../ui/canvas/useEdgeScroll'

/** From the edge of the view, in pixels. */
const ZONE = 56

/** In pixels a millisecond, right at the edge. */
const SPEED = 0.9

/** From -1 to 1. Whoever takes a branch near the edge has to move it on towards it first. */
function getPull(at: number, from: number, length: number): number {
  'worklet'
  const [start, end] = [Math.min(ZONE, from), Math.max(length - ZONE, from)]
  if (at < start) return Math.max(-1, (at - start) / ZONE)
  return at > end ? Math.min(1, (at - end) / ZONE) : 0
}

/** The nearer to the edge a branch is held, the faster the map moves on. */
export function getMapEdgeSpeed({ finger, start, view, zoom }: HeldPlace): Point {
  'worklet'
  return {
    x: (getPull(finger.x, start.x, view.width) * SPEED) / zoom,
    y: (getPull(finger.y, start.y, view.height) * SPEED) / zoom,
  }
}
