import type { Point } from '../../models/attributeTypes'

/** Shorter ways don't count as a move in their direction. */
const SMALLEST_MOVE = 8
/** So near to an edge, the list begins to scroll. */
export const EDGE_ZONE = 48

/** In window coordinates. */
export interface Edges {
  left: number
  top: number
  right: number
  bottom: number
}

export type Direction = 'UP' | 'DOWN' | 'LEFT' | 'RIGHT'

export interface EdgeTouch {
  direction: Direction
  /** How deep the finger is in the zone: negative at the top and the left. */
  offset: number
}

/** The edge that the finger is at. In a corner it is the upper or the lower one. */
export function findEdge({ left, top, right, bottom }: Edges, { x, y }: Point): EdgeTouch | null {
  const zones: [boolean, Direction, number][] = [
    [y < top + EDGE_ZONE, 'UP', y - (top + EDGE_ZONE)],
    [y > bottom - EDGE_ZONE, 'DOWN', y - (bottom - EDGE_ZONE)],
    [x < left + EDGE_ZONE, 'LEFT', x - (left + EDGE_ZONE)],
    [x > right - EDGE_ZONE, 'RIGHT', x - (right - EDGE_ZONE)],
  ]
  const [, direction, offset] = zones.find(([isInside]) => isInside) ?? []
  return direction && offset !== undefined ? { direction, offset } : null
}

interface SidewaysMove {
  dx: number
  /** The sides of the dragged row. */
  left: number
  right: number
  /** The middle of each column, in the same coordinates. */
  middles: readonly number[]
  /** Where the drag began. */
  startColumn: number
}

/** The column that a dragged row is over: the leading side has to pass a column's middle. */
export function findColumn({ dx, left, right, middles, startColumn }: SidewaysMove): number {
  if (Math.abs(dx) < SMALLEST_MOVE) return startColumn
  const last = middles.length - 1
  const next = middles.findIndex((middle) => middle > (dx < 0 ? left : right))
  if (next < 0) return last
  if (dx < 0) return next
  return next === 0 ? startColumn : next - 1
}
