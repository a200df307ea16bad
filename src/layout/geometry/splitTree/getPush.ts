import type { LayoutNode } from '../../engine/types'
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
function getDistanceToEdge({ width, height }: LayoutNode, child: LayoutNode): number {
  const area = new Rectangle(-width / 2, -height / 2, width, 1.5 * height)
  return area.intersectsLineDistance(0, 0, child.storedX, child.storedY)
}

function getRequiredDistance(node: LayoutNode, child: LayoutNode, run: LayoutRun): number {
  const gap = node.depth === 0 ? getDistanceToEdge(node, child) : run.levelSpacing
  return getReach(child) + gap
}

/** How far an organic branch has to move, to the left or right, for its text to fit on its line. */
export function getPush(node: LayoutNode, child: LayoutNode, run: LayoutRun): number {
  if (!child.organic) return 0
  const missing = getRequiredDistance(node, child, run) - Math.hypot(child.storedX, child.storedY)
  if (missing <= 0) return 0
  return child.storedX < 0 ? -missing : missing
}
