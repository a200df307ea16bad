import type { LayoutNode, Point } from '../../src/layout/engine/types'
import type { BranchShape } from '../../src/layout/geometry/BranchShape'
import { BranchShapeCalculator } from '../../src/layout/geometry/BranchShapeCalculator'
import { getStringWidth } from '../../src/layout/text/getStringWidth'
import { processRichTextOrganic } from '../../src/layout/text/processRichTextOrganic'
import { getTextStyle, type TextSpan } from '../../src/layout/text/textProperties'
import { drawStops, type MapLook } from './drawBox'
import { drawSpans } from './drawSpans'

const DASHES: Partial<Record<string, string>> = { dotted: '0, 10', dashed: '10, 10' }

const toPath = (points: readonly Point[]): string =>
  points.map(({ x, y }, index) => `${index ? 'L' : 'M'}${x.toFixed(1)},${y.toFixed(1)}`).join(' ')

/** How thick the line is drawn, and whether its points run all around it. */
function getStroke({ model, parent, children, depth }: LayoutNode): [number, isBand: boolean] {
  if (model.getEdgeShape() !== 'tapered') return [model.getEdgeWidth() ?? 2, false]
  const isLeaf = children.length === 0
  if (parent?.depth === 0 || (isLeaf && Math.abs(depth) === 2)) return [2, true]
  return isLeaf ? [3, true] : [8, false]
}

function measureLabel(spans: TextSpan[], fontSize = 0): number {
  const widths = spans.map(({ text, textProps }) =>
    getStringWidth(text, textProps.fontSize ?? fontSize, getTextStyle(textProps)),
  )
  const width = widths.reduce((sum, each) => sum + each, 0)
  return width && width + 20
}

function getShape(look: MapLook, node: LayoutNode, parent: LayoutNode): [BranchShape, TextSpan[]] {
  const { entityManager, paper } = look
  const isOrganic = paper.isOrganicTheme()
  const spans = isOrganic ? processRichTextOrganic(entityManager, paper, node) : []
  const labelWidth = measureLabel(spans, node.model.getFontSize())
  const isBendable = paper.areControlPointsEnabled()
  return [BranchShapeCalculator.calculate(node, parent, isOrganic, isBendable, labelWidth), spans]
}

/** The text that the line of an organic branch carries. */
export function drawLabel(look: MapLook, node: LayoutNode, parent: LayoutNode): string[] {
  const { id, model, depth } = node
  if (!node.organic) return []
  const [shape, spans] = getShape(look, node, parent)
  const rise = shape.isTapered() && Math.abs(depth) !== 1 ? 4 : 7
  const text = drawSpans(spans, model, {
    isBlackBackground: look.ground === 'dark',
    isWhiteBackground: look.ground === 'light',
    isDsaBackground: look.ground === 'dsa',
  })
  return [
    `<path id="label-${id}" d="${toPath(shape.labelPath)}" fill="none"/>
<text dy="${-rise}"><textPath href="#label-${id}">${text}</textPath></text>`,
  ]
}

/** Only where it is. */
function drawImage({ imageBounds }: BranchShape): string {
  if (!imageBounds) return ''
  const { x, y, width, height } = imageBounds
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="#8888"/>`
}

/** The line from a branch to its parent. */
export function drawLine(look: MapLook, node: LayoutNode, parent: LayoutNode): string {
  const { id, model } = node
  const [shape] = getShape(look, node, parent)
  const [start, end] = [shape.getStart(), shape.getEnd()]
  const stops = drawStops(model.getEdgeStartColour(), model.getEdgeEndColour())
  const [width, isBand] = getStroke(node)
  const colour = `url(#edge-${id})`
  const dashes = DASHES[model.getEdgeStyle() ?? ''] ?? 'none'
  return `<radialGradient id="edge-${id}" gradientUnits="userSpaceOnUse" cx="${start.x}" cy="${start.y}" r="${Math.hypot(end.x - start.x, end.y - start.y)}">${stops}</radialGradient>
<path d="${toPath(shape.getBranchPath())}" fill="${isBand ? colour : 'none'}" stroke="${colour}" stroke-width="${width}" stroke-dasharray="${dashes}" stroke-linecap="round" stroke-linejoin="round"/>
${drawImage(shape)}`
}
