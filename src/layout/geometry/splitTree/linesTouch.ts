import { linesIntersect } from '../segments'

/** Ends of lines that are nearer to each other than this, both ways, count as one. */
export const TOLERANCE = 2

const isNear = (x1: number, y1: number, x2: number, y2: number): boolean =>
  Math.abs(x1 - x2) < TOLERANCE && Math.abs(y1 - y2) < TOLERANCE

/** Whether two lines cross each other, or as good as meet at their ends. */
export function linesTouch(
  ax1: number,
  ay1: number,
  ax2: number,
  ay2: number,
  bx1: number,
  by1: number,
  bx2: number,
  by2: number,
): boolean {
  return (
    isNear(ax1, ay1, bx1, by1) ||
    isNear(ax1, ay1, bx2, by2) ||
    isNear(ax2, ay2, bx1, by1) ||
    isNear(ax2, ay2, bx2, by2) ||
    linesIntersect(ax1, ay1, ax2, ay2, bx1, by1, bx2, by2)
  )
}
