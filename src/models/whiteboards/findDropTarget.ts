import type { Bounds } from '../attributeTypes'
import type { CanvasNode } from './createLayout'
import { getDropAccept } from './whiteboardItemKinds'

/** The area that both cover. */
export const getOverlap = (a: Bounds, b: Bounds): number => {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y)
  return width > 0 && height > 0 ? width * height : 0
}

export const liesWithin = (part: Bounds, whole: Bounds): boolean =>
  part.x >= whole.x &&
  part.y >= whole.y &&
  part.x + part.width <= whole.x + whole.width &&
  part.y + part.height <= whole.y + whole.height

/** Collections don't hold others. */
function accepts(target: CanvasNode, held: CanvasNode): boolean {
  const type = target.model.getType()
  if (target.id === held.id) return false
  // Two single items make a collection, which takes the place of the lower one: what is fixed keeps its own.
  const isSingle = type !== 'section' && !target.model.isGroup()
  if (isSingle && !target.model.isPositionEditable()) return false
  if (held.model.isGroup() && type !== 'section') return false
  return getDropAccept(type).includes(held.model.getType())
}

/**
 * What an item would be dropped on: of what lies under its middle, what is on top. Where most of the item lies, its
 * middle does, too.
 */
export function findDropTarget(
  held: CanvasNode,
  layout: readonly CanvasNode[],
  isThere: (node: CanvasNode) => boolean = () => true,
): CanvasNode | null {
  const middle = { x: held.x + held.width / 2, y: held.y + held.height / 2, width: 0, height: 0 }
  // Only a few lie there, so their places are looked at first.
  const isTarget = (node: CanvasNode) =>
    liesWithin(middle, node) && isThere(node) && accepts(node, held)
  return layout.findLast(isTarget) ?? null
}
