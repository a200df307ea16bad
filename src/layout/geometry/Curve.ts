import type { Point } from './Point'
import { findStretch, getDistance, getLength, goTowards } from './polyline'
import { Rectangle } from './Rectangle'
import { sampleCurve } from './sampleCurve'

/** The lists of points that a curve consists of. Bands have edges too. */
export const CORE_CURVE = 0
export const UPPER_CURVE = 1
export const LOWER_CURVE = 2

export type CurvePoints = readonly [core: Point[], upper?: Point[], lower?: Point[]]

type CurveSample = {
  getX(): number
  getY(): number
  /** The direction of the curve there, of length 1. */
  getEndPoint(): { x: number; y: number }
}

/** A smooth line from the first guide point to the last, drawn towards those between. */
export class Curve {
  protected readonly guidePoints: readonly Point[]
  private drawn: CurvePoints | null | undefined

  constructor(guidePoints: readonly Point[]) {
    this.guidePoints = [...guidePoints]
  }

  /** Worked out when first asked for: layouts only need the bounds. Null without two guide points. */
  get points(): CurvePoints | null {
    if (this.drawn === undefined) this.drawn = this.draw(sampleCurve(this.guidePoints))
    return this.drawn
  }

  getCurveLength(list: typeof CORE_CURVE): number {
    return getLength(this.points?.[list] ?? [])
  }

  /** What is found at a part of the length, from 0 to 1; -1 when there is nothing. */
  getCurveParallel(list: typeof CORE_CURVE, fraction: number): CurveSample | -1 {
    const points = this.points?.[list]
    if (!points) return -1
    const [from, to, distance] = findStretch(points, fraction * this.getCurveLength(list))
    const { x, y } = goTowards(from, to, distance)
    const length = getDistance(from, to) || 1
    const direction = { x: (to.x - from.x) / length, y: (to.y - from.y) / length }
    return { getX: () => x, getY: () => y, getEndPoint: () => direction }
  }

  /** The line that the text of a branch follows. */
  getBaseLabelCurve(): Point[] | null {
    return this.points?.[CORE_CURVE] ?? null
  }

  /** The curve never leaves the area between its guide points. */
  getBounds(): Rectangle {
    const [start] = this.guidePoints
    const bounds = new Rectangle(start?.x, start?.y)
    for (const point of this.guidePoints) bounds.addPoint(point)
    return bounds
  }

  protected draw(core: Point[] | null): CurvePoints | null {
    return core && [core]
  }
}
