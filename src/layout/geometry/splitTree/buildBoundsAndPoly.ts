import type { LayoutNode } from '../../engine/types'
import { BranchControlPoints } from '../BranchControlPoints'
import { calculateImagePoly } from '../coverImageBounds'
import type { Point } from '../Point'
import { Rectangle } from '../Rectangle'
import { getLabelPoints } from './getLabelPoints'
import type { LayoutRun } from './LayoutRun'
import { Outline } from './Outline'

const IMAGE_MARGIN = 10

/** From the lowest child up. Organic branches may have children on either side. */
function addChildPointsToPoly(poly: Outline, { x, children }: LayoutNode): void {
  for (const isBeyond of [true, false]) {
    for (let i = children.length - 1; i >= 0; i--) {
      const child = children[i]
      if (child.poly && child.x > x === isBeyond) poly.lineAround(child.poly)
    }
  }
}

/** Adds the cover image beside the line of a branch, unless somebody has put it far away. */
function addImagePoly(poly: Outline, { model }: LayoutNode, guidePoints: Point[], top: number) {
  if (!model.hasCoverImage()) return
  const [start, end] = [guidePoints[0], guidePoints[guidePoints.length - 1]]
  const area = new Rectangle(start.x, start.y)
  for (const point of guidePoints) area.addPoint(point)
  area.setRect(area.x - 100, area.y - 250, area.width + 200, area.height + 500)
  const corners = calculateImagePoly(start, end, model.get('coverImage'), IMAGE_MARGIN)
  if (!corners.some(([x, y]) => area.contains(x, y))) return
  for (const [x, y] of corners) poly.lineTo(x, y)
  poly.lineTo(end.x, end.y - top)
}

/** Draws around a branch whose text stands on its line, in a band along it. */
function drawLine(poly: Outline, node: LayoutNode, parent: LayoutNode, top: number): void {
  const guidePoints = BranchControlPoints.getControlPoints(node, parent, true, true)
  const label = getLabelPoints(guidePoints, node.labelWidth ?? 0)
  const band = parent.depth === 0 ? 15 : 2.5
  for (const { x, y } of [...label].reverse()) poly.lineTo(x, y + band)
  addChildPointsToPoly(poly, node)
  for (const { x, y } of label) poly.lineTo(x, y - top - band)
  addImagePoly(poly, node, guidePoints, top)
}

function drawBox(poly: Outline, node: LayoutNode, innerX: number, top: number): void {
  const { x, y, height } = node
  poly.lineTo(innerX, y + height / 2)
  poly.lineTo(x, y + height / 2)
  addChildPointsToPoly(poly, node)
  poly.lineTo(x, y - top)
  poly.lineTo(innerX, y - top)
}

/** Draws the outline of a branch: outwards below it, around its children, and back above it. */
export function buildBoundsAndPoly(node: LayoutNode, parent: LayoutNode, run: LayoutRun): void {
  const { x, width, height, offsetY, lastChild, organic } = node
  const top = height / 2 + offsetY + (lastChild ? run.treeSpacing : run.nodeSpacing)
  const isOnLeft = !run.full && x < parent.x
  const poly = new Outline()
  if (organic && !run.full) drawLine(poly, node, parent, top)
  else drawBox(poly, node, isOnLeft ? x + width : x - width, top)
  node.poly = poly
}
