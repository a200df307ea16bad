import type { Point as XY } from '../../models/attributeTypes'
import { Point } from './Point'

/*
 * The branch frame: where a point lies as seen from the line between a branch and its parent. It
 * is a data format: the control points of a branch and the place of its cover image are stored in
 * it and shared with every other client, so what is written here can never change.
 *
 * With the line's start s (at the parent), its end e (at the branch), d = e - s and n = (-d.y, d.x),
 * which is d turned by a quarter, clockwise on screen:
 *
 *     point = s + x * d + y * n
 *
 * So x is 0 at the start and 1 at the end, y is 0 on the line, and both count in lengths of the
 * line: what is stored turns and stretches with the branch when either end moves. On a line
 * without a length every point is stored as (0, 0).
 */

export function absoluteToRelativePoint(start: XY, end: XY, x: number, y: number): XY {
  const [dx, dy] = [end.x - start.x, end.y - start.y]
  const square = dx * dx + dy * dy
  if (square === 0) return { x: 0, y: 0 }
  const [px, py] = [x - start.x, y - start.y]
  return { x: (px * dx + py * dy) / square, y: (py * dx - px * dy) / square }
}

export const absoluteToRelativePoints = (start: XY, end: XY, points: readonly XY[]): XY[] =>
  points.map(({ x, y }) => absoluteToRelativePoint(start, end, x, y))

/** Here `dx` and `dy` lead from the line's start to its end, and `length` is how far that is. */
export function relativeToAbsolutePoint(
  startX: number,
  startY: number,
  dx: number,
  dy: number,
  length: number,
  rx: number,
  ry: number,
): XY {
  if (length === 0) return { x: startX, y: startY }
  const [along, aside] = [rx * length, ry * length]
  return {
    x: startX + (along * dx - aside * dy) / length,
    y: startY + (along * dy + aside * dx) / length,
  }
}

export function relativeToAbsolutePoints(
  startX: number,
  startY: number,
  dx: number,
  dy: number,
  length: number,
  points: readonly XY[],
): Point[] {
  return points.map(({ x: rx, y: ry }) => {
    const { x, y } = relativeToAbsolutePoint(startX, startY, dx, dy, length, rx, ry)
    return new Point(x, y)
  })
}

/** How far the points at most lie from a line of that length. */
export const getReach = (points: readonly XY[], length: number): number =>
  length *
  points.reduce((most, { x, y }) => Math.max(most, Math.hypot(Math.max(-x, 0, x - 1), y)), 0)
