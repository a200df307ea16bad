import type { Bounds, Point } from '../../../models/attributeTypes'

interface Opening {
  centre: Point
  scale: number
}

const clampScale = (scale: number): number => Math.min(1, Math.max(0.1, scale))

/** Where a board opens, and how near: all that stands on it is to be seen side by side. */
export function findOpening(nodes: readonly Bounds[], windowWidth: number): Opening {
  const [first, ...others] = nodes
  if (!first) return { centre: { x: 500, y: 500 }, scale: 1 }
  const xs = nodes.flatMap(({ x, width }) => [x, x + width])
  const ys = nodes.flatMap(({ y, height }) => [y, y + height])
  const [minX, minY] = [Math.min(...xs), Math.min(...ys)]
  const [maxX, maxY] = [Math.max(...xs), Math.max(...ys)]
  const centre = { x: (minX + maxX) / 2, y: (minY + maxY) / 2 }
  if (others.length === 0) return { centre, scale: clampScale(windowWidth / (1.1 * first.width)) }
  const span = Math.ceil(Math.max(1, (Math.abs(minX) + Math.abs(maxX)) / 500)) * 500
  return { centre, scale: clampScale(windowWidth / span) }
}
