import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { LIST_POSITION_STEP } from '../../models/tasks/order/listPlacement'

type Tree<Node> = { children?: readonly Node[] }

/** Calls the visitor on the node and on all below it, each before its children. */
export function traverse<Node extends Tree<Node>>(
  node: Node | null | undefined,
  visitor: (node: Node) => void,
): void {
  if (!node) return
  visitor(node)
  for (const child of node.children ?? []) traverse(child, visitor)
}

export const compareByRelativeY = (a: PaperItemModel, b: PaperItemModel): number =>
  Math.sign(a.getY() - b.getY())

/**
 * The list position of an item that has come to stand between others: its own where that fits. The
 * siblings are in the order in which they are shown, the item among them.
 */
export function calculateListPosition(
  siblings: readonly PaperItemModel[],
  item: PaperItemModel,
): number {
  const index = siblings.indexOf(item)
  if (siblings.length < 2 || index < 0) return LIST_POSITION_STEP
  const [before, after] = [siblings[index - 1], siblings[index + 1]]
  const low = before ? (before.getListPosition() ?? 0) : Number.NEGATIVE_INFINITY
  const high = after ? (after.getListPosition() ?? 0) : Number.POSITIVE_INFINITY
  const own = item.getListPosition() ?? Number.NaN
  if (own > low && own < high) return own
  if (!before) return high - LIST_POSITION_STEP
  return after ? (low + high) / 2 : low + LIST_POSITION_STEP
}

const tooltipPaths = new Map<number, string>()

function drawTooltip(width: number, height: number, pointer: number, radius: number): string {
  const [side, top] = [width / 2, -pointer - height]
  return [
    `M 0,0 L ${-pointer},${-pointer} H ${-side + radius}`,
    `Q ${-side},${-pointer} ${-side},${-pointer - radius} V ${top + radius}`,
    `Q ${-side},${top} ${-side + radius},${top} H ${side - radius}`,
    `Q ${side},${top} ${side},${top + radius} V ${-pointer - radius}`,
    `Q ${side},${-pointer} ${side - radius},${-pointer} H ${pointer} L 0,0 Z`,
  ].join(' ')
}

/**
 * A rounded box above its pointer, whose tip is at (0, 0). Paths are kept by width alone: all callers
 * give the same other measures.
 */
export function generateTopTooltipPath(width: number, height: number, pointer = 0, radius = 0) {
  const path = tooltipPaths.get(width) ?? drawTooltip(width, height, pointer, radius)
  tooltipPaths.set(width, path)
  return path
}
