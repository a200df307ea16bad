import { getBox } from '../engine/nodeAreas'
import type { LayoutNode } from '../engine/types'
import type { BranchShape } from '../geometry/BranchShape'
import type { HandleLook } from './types'

const INNER_RADIUS = 12
const OUTER_RADIUS = 20
const FIXED_COLOUR = '#cccccc'

/** The handles of an active organic branch: those on its line, then the one that it is moved by. */
export function drawHandles(
  node: LayoutNode,
  { guidePoints }: BranchShape,
  isBendable: boolean,
): HandleLook[] {
  const colour = (isBendable && node.model.getStrokeColour()) || FIXED_COLOUR
  const handles: HandleLook[] = guidePoints.slice(1, -1).map(({ x, y }, i) => ({
    ...{ x, y, index: i + 1, radius: INNER_RADIUS, colour },
    isOnText: node.parent !== undefined && getBox(node.parent).contains(x, y),
  }))
  if (node.model.isBoxBranch()) return handles
  return [
    ...handles,
    { x: node.x, y: node.y, index: null, radius: OUTER_RADIUS, colour, isOnText: false },
  ]
}
