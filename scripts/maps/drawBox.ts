import type { EntityManager } from '../../src/entities/EntityManager'
import type { LayoutNode } from '../../src/layout/engine/types'
import { getBoxPath } from '../../src/layout/geometry/boxPaths'
import { getGradientStops } from '../../src/layout/styles/gradientStops'
import {
  getBranchBoxTrickyBackground,
  type ThemeColorStyle,
} from '../../src/layout/text/branchColours'
import { formatBranchText } from '../../src/layout/text/formatBranchText'
import { processRichText } from '../../src/layout/text/processRichText'
import type { PaperModel } from '../../src/models/maps/PaperModel'
import { drawSpans } from './drawSpans'

export type MapLook = {
  entityManager: EntityManager
  paper: PaperModel
  ground: ThemeColorStyle
}

const LINE_HEIGHT = 1.4
const BELOW_BASELINE = 0.4

export function drawStops(start: string | null | undefined, end: typeof start): string {
  const stops = getGradientStops(start, end).map(
    ({ offset, colour, opacity }) =>
      `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`,
  )
  return stops.join('')
}

/** The lines of the text, one below the other in the middle of the box. */
function drawText({ entityManager, paper, ground }: MapLook, node: LayoutNode): string {
  const { model, width, height } = node
  const background = getBranchBoxTrickyBackground(model, ground)
  const { textLines, textLinesMaxFontSizes } = processRichText(entityManager, paper, node, '', 0, 0)
  const sizes = textLinesMaxFontSizes.slice(0, textLines.length)
  let y = (height - LINE_HEIGHT * sizes.reduce((sum, size) => sum + size, 0)) / 2
  const lines = textLines.map((line, index) => {
    const size = sizes[index] ?? 0
    const baseline = y + size * (LINE_HEIGHT - BELOW_BASELINE)
    y += size * LINE_HEIGHT
    const spans = drawSpans(formatBranchText(line), model, background)
    return `<text x="${width / 2}" y="${baseline}" text-anchor="middle">${spans}</text>`
  })
  return lines.join('')
}

/** The box of a branch or of the central idea, with its text. */
export function drawBox(look: MapLook, node: LayoutNode): string {
  const { id, model, x, y, width, height, parent, right } = node
  const left = parent ? (right ? x - width : x) : x - width / 2
  const path = getBoxPath(model.getBoxShape() ?? 'box', width, height, model.seed)
  const stops = drawStops(model.getFillStartColour(), model.getFillEndColour())
  return `<g transform="translate(${left} ${y - height / 2})">
<linearGradient id="box-${id}" x1="0" y1="100%" x2="0" y2="0">${stops}</linearGradient>
<path d="${path}" fill="url(#box-${id})" stroke="${model.getStrokeColour()}"/>
${drawText(look, node)}</g>`
}
