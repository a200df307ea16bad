import type { Point as XY } from '../../models/attributeTypes'
import { Point } from './Point'

export const getDistance = (a: XY, b: XY): number => Math.hypot(b.x - a.x, b.y - a.y)

export function getLength(points: readonly XY[]): number {
  let length = 0
  for (let i = 1; i < points.length; i++) length += getDistance(points[i - 1], points[i])
  return length
}

/** The point that lies so far from the first towards the second, which may be at the same place. */
export function goTowards(from: XY, to: XY, distance: number): Point {
  const share = distance / (getDistance(from, to) || 1)
  return new Point(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share)
}

/** The stretch of a line that holds the point at a distance from its start, and how far in. */
export function findStretch(points: readonly XY[], distance: number): [XY, XY, number] {
  let rest = distance
  for (let i = 1; i < points.length; i++) {
    const length = getDistance(points[i - 1], points[i])
    if (rest <= length || i === points.length - 1) {
      return [points[i - 1], points[i], Math.min(rest, length)]
    }
    rest -= length
  }
  return [points[0], points[0], 0]
}

/** The point at a distance from the start of a line, or its end when it is shorter. */
export const getPointAlong = (points: readonly XY[], distance: number): Point =>
  goTowards(...findStretch(points, distance))

/** How far a place is from the nearest point of a line. */
export function getDistanceToLine(points: readonly XY[], { x, y }: XY): number {
  let nearest = Number.POSITIVE_INFINITY
  for (let i = 1; i < points.length; i++) {
    const [from, to] = [points[i - 1], points[i]]
    const [dx, dy] = [to.x - from.x, to.y - from.y]
    const square = dx * dx + dy * dy
    const along = square === 0 ? 0 : ((x - from.x) * dx + (y - from.y) * dy) / square
    const share = Math.min(1, Math.max(0, along))
    nearest = Math.min(nearest, Math.hypot(from.x + share * dx - x, from.y + share * dy - y))
  }
  return nearest
}

/** The line moved upwards where it runs to the right. */
export function raise(points: readonly XY[], height: number): XY[] {
  const last = points.length - 1
  return points.map(({ x, y }, i) => {
    const [before, after] = [points[Math.max(i - 1, 0)], points[Math.min(i + 1, last)]]
    const share = height / (getDistance(before, after) || 1)
    return { x: x + share * (after.y - before.y), y: y - share * (after.x - before.x) }
  })
}
