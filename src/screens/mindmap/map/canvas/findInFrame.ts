import type { Area } from '../../../../layout/drawing/types'
import { getLeft, isPlaced } from '../../../../layout/engine/nodeAreas'
import type { LayoutNode } from '../../../../layout/engine/types'

/** What stands beyond a branch and its parent: bends, texts and signs. */
const AROUND = 60

/** How far the text of an organic branch may go on beyond a line that is too short for it. */
const getOverhang = ({ organic, labelWidth = 0, x, y }: LayoutNode, parent: LayoutNode): number =>
  organic ? Math.max(0, labelWidth - Math.hypot(x - parent.x, y - parent.y)) : 0

/** The nodes of which something may be seen in an area, each before those that hang on it. */
export function findInFrame(
  nodes: readonly LayoutNode[],
  { x, y, width, height }: Area,
): LayoutNode[] {
  const [right, bottom] = [x + width + AROUND, y + height + AROUND]
  const [left, top] = [x - AROUND, y - AROUND]
  return nodes.filter((node) => {
    if (!isPlaced(node)) return false
    const parent = node.parent ?? node
    const [ownLeft, parentLeft] = [getLeft(node), getLeft(parent)]
    const overhang = getOverhang(node, parent)
    const half = Math.max(node.height, parent.height) / 2 + overhang
    return (
      Math.min(ownLeft, parentLeft) - overhang <= right &&
      Math.max(ownLeft + node.width, parentLeft + parent.width) + overhang >= left &&
      Math.min(node.y, parent.y) - half <= bottom &&
      Math.max(node.y, parent.y) + half >= top
    )
  })
}
