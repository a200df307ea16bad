import type { BranchShape } from './BranchShape'
import { CORE_CURVE, type Curve, LOWER_CURVE, UPPER_CURVE } from './Curve'
import { Point } from './Point'

/** How far apart the turns are of a line that isn't smooth. */
const TURN_SPACINGS: ReadonlyMap<unknown, number> = new Map([
  ['zigzag', 8],
  ['wave', 10],
])
const TURN_OFFSET = 2.5

/** Points to both sides of the curve in turn, and its end. */
function drawTurns(curve: Curve, spacing: number, end: Point): Point[] {
  const path: Point[] = []
  const length = curve.getCurveLength(CORE_CURVE)
  for (let i = 0; i * spacing < length; i++) {
    const sample = curve.getCurveParallel(CORE_CURVE, (i * spacing) / length)
    if (sample === -1) return path
    const { x, y } = sample.getEndPoint()
    const offset = i % 2 === 0 ? -TURN_OFFSET : TURN_OFFSET
    path.push(new Point(sample.getX() + offset * y, sample.getY() - offset * x))
  }
  path.push(end)
  return path
}

/** The points that a line is drawn through; those of a band go all around it. */
export function drawBranchPath(shape: BranchShape, edgeShape?: string | null): Point[] {
  const { points } = shape.curve
  if (!points) return [shape.getStart(), shape.getEnd()]
  const { [CORE_CURVE]: core, [UPPER_CURVE]: upper, [LOWER_CURVE]: lower } = points
  if (upper && lower) return [...upper, ...[...lower].reverse()]
  const spacing = TURN_SPACINGS.get(edgeShape)
  return spacing ? drawTurns(shape.curve, spacing, core[core.length - 1]) : core
}
