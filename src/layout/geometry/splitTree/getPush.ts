import type { LayoutNode } from '../../engine/types'
import { getDistance } from '../polyline'
import { Rectangle } from '../Rectangle'
import type { LayoutRun } from './LayoutRun'

const DEFAULT_IMAGE_WIDTH = 150

/** How far a branch extends from its outer end: its box, or the text or picture along its line. */
export function getReach({ organic, model, width, labelWidth = 0 }: LayoutNode): number {
  if (!organic) return width
  if (!model.hasCoverImage()) return labelWidth
  return Math.max(labelWidth, model.get('coverImage')?.width ?? DEFAULT_IMAGE_WIDTH)
}

/** From the middle of the central idea to where the line to a branch leaves it. */
function getDistanceToEdge({ x, y, width, height }: LayoutNode, child: LayoutNode): number {
  const area = new Rectangle(x - width / 2, y - height / 2, width, 1.5 * height)
  return area.intersectsLineDistance(x, y, child.x, child.y)
}

function getRequiredDistance(node: LayoutNode, child: LayoutNode, run: LayoutRun): number {
  const reach = getReach(child)
  if (node.depth !== 0) return reach + run.levelSpacing
  return run.full ? reach - node.width / 2 : reach + getDistanceToEdge(node, child)
}

/** How far an organic branch has to move, to the left or right, for its text to fit on its line. */
export function getPush(node: LayoutNode, child: LayoutNode, run: LayoutRun): number {
  if (!child.organic) return 0
  const missing = getRequiredDistance(node, child, run) - getDistance(node, child)
  if (missing <= 0) return 0
  return child.x < node.x ? -missing : missing
}
