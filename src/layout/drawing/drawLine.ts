import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { LayoutNode, Point } from '../engine/types'
import type { BranchShape } from '../geometry/BranchShape'
import { getDistance } from '../geometry/polyline'
import { getPaint } from './paint'
import { toCurve, toPath, toSmoothPath } from './paths'
import type { LineEnd, LineLook } from './types'

type Colour = string | null | undefined

export const USUAL_WIDTH = 2
const PLAIN_BAND_WIDTH = 8
export const DASHES: Partial<Record<string, string>> = { dotted: '0, 10', dashed: '10, 10' }
/** Round ends would fill the gaps of a wide line. */
const WIDE_DASHES: typeof DASHES = { dotted: '0, 16', dashed: '12, 18' }

/** How thick the line is drawn. A band has a line around it, which makes it wider. */
function getStrokeWidth({ model, depth }: LayoutNode, isBand: boolean): number {
  if (model.getEdgeShape() !== 'tapered') return model.getEdgeWidth() ?? USUAL_WIDTH
  if (!isBand) return PLAIN_BAND_WIDTH
  return Math.abs(depth) <= 2 ? 2 : 3
}

/** What stands at the ends, on a grid in which the line is 1 wide, runs right and ends at 0, 0. */
const ARROWS = {
  start: [
    [5, -4],
    [4, 0],
    [5, 4],
    [0, 0],
  ],
  end: [
    [-4, -2],
    [-4, 2],
    [-1, 0],
  ],
} as const
const DOT_RADIUS = 2

function drawEnd(
  side: 'start' | 'end',
  style: string | null | undefined,
  [at, next]: readonly [Point, Point],
  width: number,
): string | null {
  if (style === 'dot') {
    const r = DOT_RADIUS * width
    return `M${at.x - r},${at.y}a${r},${r} 0 1 0 ${2 * r},0a${r},${r} 0 1 0 ${-2 * r},0z`
  }
  if (style !== 'arrow') return null
  const scale = (side === 'end' ? -width : width) / (getDistance(at, next) || 1)
  const [cos, sin] = [(next.x - at.x) * scale, (next.y - at.y) * scale]
  const corners = ARROWS[side].map(([x, y]) => ({
    x: at.x + x * cos - y * sin,
    y: at.y + x * sin + y * cos,
  }))
  return `${toPath(corners)}z`
}

/** What stands at both ends of a line through the points, in the colours of its start and its end. */
export function drawEnds(
  model: PaperItemModel,
  points: readonly Point[],
  width: number,
  colours: readonly Colour[] = [model.getEdgeStartColour(), model.getEdgeEndColour()],
): LineEnd[] {
  if (points.length < 2) return []
  const [end, before] = [points[points.length - 1], points[points.length - 2]]
  const [first, last] = [
    drawEnd('start', model.getArrowStartStyle(), [points[0], points[1]], width),
    drawEnd('end', model.getArrowEndStyle(), [end, before], width),
  ]
  const ends: LineEnd[] = []
  if (first) ends.push({ path: first, colour: colours[0] ?? 'transparent' })
  if (last) ends.push({ path: last, colour: colours[1] ?? 'transparent' })
  return ends
}

/** Most lines are simple curves, which need no points between their ends. */
function drawPath(shape: BranchShape, edgeShape: string | null | undefined, isBand: boolean) {
  const { guidePoints } = shape
  if (isBand) return `${toPath(shape.getBranchPath())}z`
  if (edgeShape === 'wave') return toSmoothPath(shape.getBranchPath())
  if (edgeShape === 'zigzag') return toPath(shape.getBranchPath())
  return guidePoints.length === 4
    ? toCurve(guidePoints)
    : toPath(shape.curve.points?.[0] ?? guidePoints)
}

/** The line from a branch to its parent. */
export function drawLine(node: LayoutNode, shape: BranchShape): LineLook {
  const { model } = node
  const dashes = DASHES[model.getEdgeStyle() ?? '']
  // The edge of a band can't be dashed: the line in its middle is drawn in its place.
  const isBand = shape.isTapered() && !dashes
  const width = getStrokeWidth(node, isBand)
  const path = drawPath(shape, model.getEdgeShape(), isBand)
  const start = shape.getStart()
  return {
    path,
    paint: getPaint(model.getEdgeStartColour(), model.getEdgeEndColour()),
    start: { x: start.x, y: start.y },
    reach: getDistance(start, shape.getEnd()),
    isBand,
    width,
    dashes: width > 5 ? WIDE_DASHES[model.getEdgeStyle() ?? ''] : dashes,
    ends: isBand ? [] : drawEnds(model, shape.guidePoints, width),
  }
}
