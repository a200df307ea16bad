import type { LayoutManager } from './LayoutManager'
import { getBox, isPlaced } from './nodeAreas'
import type { LayoutNode } from './types'

const isRounded = (value: number, whole: number): boolean =>
  Number.isInteger(whole) && Math.abs(value - whole) < 0.5

/** Whether the item stands there already, as most do. To write it again takes much longer. */
function isThere({ model, parent, x, y }: LayoutNode): boolean {
  const offset = model.getPosition()
  return (
    offset !== null &&
    model.absX === x &&
    model.absY === y &&
    isRounded(x - (parent?.x ?? 0), offset.x) &&
    isRounded(y - (parent?.y ?? 0), offset.y)
  )
}

/** Tells the item where the layout has put it. One without a place keeps what it has. */
export function setModelPosition(
  engine: LayoutManager,
  node: LayoutNode,
  animated: boolean,
  halfTransparent: boolean,
): void {
  if (!isPlaced(node)) return
  const { model, parent, x, y } = node
  const { firstLayout } = engine
  const opacity = halfTransparent ? 0.5 : 1
  const box = getBox(node)
  if (parent) {
    node.cx = box.getCenterX()
    node.cy = y
  }
  engine.mapBounds?.add(box)
  if (!isThere(node)) model.setAbsolutePosition(engine.entityManager, { x, y })
  model.trigger('layoutNode', { node, animated, opacity, firstLayout })
  if (parent) model.trigger('updateEdge', { node, animated, fadeOut: false, opacity })
  engine.rtree.update(node)
}

/** The same for all that is visible below it, each item after the one that it hangs on. */
export function traverseAndPosition(
  engine: LayoutManager,
  node: LayoutNode,
  animated: boolean,
  halfTransparent: boolean,
): void {
  setModelPosition(engine, node, animated && !engine.firstLayout, halfTransparent)
  node.model.depth = node.depth
  for (const child of node.children) {
    traverseAndPosition(engine, child, animated, halfTransparent)
  }
}
