import type { Area } from '../../../../layout/drawing/types'
import { getLeft, isPlaced } from '../../../../layout/engine/nodeAreas'
import type { LayoutNode } from '../../../../layout/engine/types'

/** What stands beyond a branch and its parent: bends, texts and signs. */
const AROUND = 60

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
    const half = Math.max(node.height, parent.height) / 2
    return (
      Math.min(ownLeft, parentLeft) <= right &&
      Math.max(ownLeft + node.width, parentLeft + parent.width) >= left &&
      Math.min(node.y, parent.y) - half <= bottom &&
      Math.max(node.y, parent.y) + half >= top
    )
  })
}
