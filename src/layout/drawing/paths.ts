import type { Point } from '../engine/types'
import { getDistance, getLength, goTowards } from '../geometry/polyline'

/** With one decimal. Whole numbers are written several times as fast as others, and maps need many. */
function writeNumber(value: number): string {
  const tenths = Math.round(value * 10)
  const rest = Math.abs(tenths % 10)
  const whole = Math.trunc(tenths / 10)
  if (rest === 0) return `${whole}`
  return whole === 0 && tenths < 0 ? `-0.${rest}` : `${whole}.${rest}`
}

const write = ({ x, y }: Point): string => `${writeNumber(x)},${writeNumber(y)}`

/** A line through the points, as SVG path data; nothing without points. */
export const toPath = (points: readonly Point[]): string =>
  points.length > 0 ? `M${points.map(write).join('L')}` : ''

/** The curve that two points draw away from the straight line. */
export const toCurve = ([start, first, second, end]: readonly Point[]): string =>
  `M${write(start)}C${write(first)} ${write(second)} ${write(end)}`

/** The slopes of a natural cubic spline through the values: it isn't bent at its ends. */
function getSlopes(values: readonly number[]): number[] {
  const last = values.length - 1
  const factors = [0.5]
  const slopes = [1.5 * (values[1] - values[0])]
  for (let i = 1; i <= last; i++) {
    const isEnd = i === last
    const factor = 1 / ((isEnd ? 2 : 4) - factors[i - 1])
    factors.push(factor)
    const rise = 3 * (values[isEnd ? i : i + 1] - values[i - 1])
    slopes.push((rise - slopes[i - 1]) * factor)
  }
  for (let i = last - 1; i >= 0; i--) slopes[i] -= factors[i] * slopes[i + 1]
  return slopes
}

/** A smooth line through the points. */
export function toSmoothPath(points: readonly Point[]): string {
  if (points.length < 3) return toPath(points)
  const xs = getSlopes(points.map(({ x }) => x))
  const ys = getSlopes(points.map(({ y }) => y))
  const bend = (i: number, side: number): string =>
    write({ x: points[i].x + (side * xs[i]) / 3, y: points[i].y + (side * ys[i]) / 3 })
  const curves = points
    .slice(1)
    .map((point, i) => `C${bend(i, 1)} ${bend(i + 1, -1)} ${write(point)}`)
  return `M${write(points[0])}${curves.join('')}`
}

/** The line made longer, straight on, at its end or at its start, until it has the length. */
export function lengthen(points: readonly Point[], length: number, atEnd: boolean): Point[] {
  const missing = length - getLength(points)
  if (missing <= 0 || points.length < 2) return [...points]
  const line = atEnd ? points : [...points].reverse()
  const [before, end] = [line[line.length - 2], line[line.length - 1]]
  const longer = [...line, goTowards(before, end, getDistance(before, end) + missing)]
  return atEnd ? longer : longer.reverse()
}

/** The part of a line between two distances from its start. */
export function cutOut(points: readonly Point[], from: number, to: number): Point[] {
  const part: Point[] = []
  let walked = 0
  for (let i = 1; i < points.length && walked < to; i++) {
    const [start, end] = [points[i - 1], points[i]]
    const length = getDistance(start, end)
    if (walked + length > from) {
      if (part.length === 0) part.push(goTowards(start, end, Math.max(0, from - walked)))
      part.push(walked + length > to ? goTowards(start, end, to - walked) : end)
    }
    walked += length
  }
  return part
}

/** Fewer points, as seen from far away. Both ends stay. */
export const thin = <P>(points: readonly P[], step: number): P[] =>
  points.filter((_, i) => i % step === 0 || i === points.length - 1)
