import type { Point } from '../../engine/types'
import { getDistance, goTowards } from '../polyline'

/** The part of a branch's line that its text needs, from the branch's end inwards. */
export function getLabelPoints(guidePoints: readonly Point[], labelWidth: number): Point[] {
  const points: Point[] = []
  let rest = labelWidth
  for (let i = guidePoints.length - 1; i > 0; i--) {
    const [point, next] = [guidePoints[i], guidePoints[i - 1]]
    const length = getDistance(point, next)
    points.push(point)
    if (length > rest) return [...points, goTowards(point, next, rest)]
    rest -= length
  }
  return points
}
