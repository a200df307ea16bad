import type { LayoutNode } from '../engine/types'
import { BranchControlPoints } from './BranchControlPoints'
import { BranchShape } from './BranchShape'
import { getLabelBounds, getLabelPath, LINE_HEIGHT } from './branchLabel'
import { CORE_CURVE, Curve, LOWER_CURVE, UPPER_CURVE } from './Curve'
import { calculateImagePoly, getImageBounds, getImageHitBounds } from './coverImageBounds'
import { Point } from './Point'
import { TaperedCurve } from './TaperedCurve'

const DEFAULT_WIDTH = 2

/** The widths of the line at the parent and at the branch. */
function getWidths({ model, children }: LayoutNode, parent: LayoutNode): [number, number] {
  if (model.getEdgeShape() === 'tapered') {
    return [parent.depth === 0 ? 30 : 5, children.length > 0 ? 5 : 2]
  }
  const width = model.getEdgeWidth() ?? DEFAULT_WIDTH
  return [width, width]
}

function setLine(shape: BranchShape, node: LayoutNode, parent: LayoutNode): void {
  const [startWidth, endWidth] = getWidths(node, parent)
  const { guidePoints } = shape
  shape.endBranch = node.children.length === 0
  shape.endWidth = endWidth
  shape.setTapered(startWidth !== endWidth)
  shape.setBranchCurve(
    shape.isTapered()
      ? new TaperedCurve(guidePoints, startWidth, endWidth)
      : new Curve(guidePoints),
  )
  const edgeShape = node.model.getEdgeShape()
  shape.setBranchPath(() => drawBranchPath(shape, edgeShape))
}

function setLabel(shape: BranchShape, { model }: LayoutNode, width: number): void {
  const { curve } = shape
  const line = curve.getBaseLabelCurve() ?? []
  shape.setLabelPath(getLabelPath(line, curve.getCurveLength(CORE_CURVE), width))
  const height = LINE_HEIGHT * (model.getFontSize() ?? 0)
  shape.setLabelBounds(getLabelBounds(shape.labelPath, height))
  shape.labelLength = width + 5
}

function setImage(shape: BranchShape, { model }: LayoutNode): void {
  const coverImage = model.get('coverImage')
  const bounds = getImageBounds(shape.getStart(), shape.getEnd(), coverImage)
  shape.setImageBounds(bounds)
  shape.setImageHitBounds(getImageHitBounds(bounds, coverImage))
}

/**
 * The shape of a branch other than the central idea. `labelWidth` is that of its text, which a branch
 * without a box carries along its line.
 */
function calculate(
  node: LayoutNode,
  parent: LayoutNode,
  organic: boolean,
  controlPointsEnabled: boolean,
  labelWidth = 0,
): BranchShape {
  const shape = new BranchShape()
  const points = BranchControlPoints.getControlPoints(node, parent, organic, controlPointsEnabled)
  shape.setGuidePoints(points.map(({ x, y }) => new Point(x, y)))
  setLine(shape, node, parent)
  if (!node.model.isBoxBranch()) {
    if (node.text) setLabel(shape, node, labelWidth)
    if (node.model.hasCoverImage()) setImage(shape, node)
  }
  return shape
}

export const BranchShapeCalculator = { calculate, calculateImagePoly }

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
function drawBranchPath(shape: BranchShape, edgeShape?: string | null): Point[] {
  const { points } = shape.curve
  if (!points) return [shape.getStart(), shape.getEnd()]
  const { [CORE_CURVE]: core, [UPPER_CURVE]: upper, [LOWER_CURVE]: lower } = points
  if (upper && lower) return [...upper, ...[...lower].reverse()]
  const spacing = TURN_SPACINGS.get(edgeShape)
  return spacing ? drawTurns(shape.curve, spacing, core[core.length - 1]) : core
}
