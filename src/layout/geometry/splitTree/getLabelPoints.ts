import type { Point } from '../../engine/types'
import { getDistance, goTowards } from '../polyline'
import { getCurvePoint } from '../sampleCurve'

/** In so many an outline follows a line closely enough for the text on it. */
const STRETCHES = 4

/** The part of a branch's line that its text needs, from the branch's end inwards. */
export function getLabelPoints(guidePoints: readonly Point[], labelWidth: number): Point[] {
  const points: Point[] = []
  let rest = labelWidth
  let point = guidePoints[guidePoints.length - 1]
  for (let i = STRETCHES - 1; i >= 0; i--) {
    const next = getCurvePoint(guidePoints, i / STRETCHES)
    const length = getDistance(point, next)
    points.push(point)
    if (length > rest) {
      points.push(goTowards(point, next, rest))
      break
    }
    rest -= length
    point = next
  }
  return points
}
