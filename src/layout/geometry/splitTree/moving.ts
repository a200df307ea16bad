import type { LayoutNode } from '../../engine/types'

/** Moves a branch with its outline. What hangs on it follows when `settleDescendants` is called. */
export function offsetCurrentAndDescendants(node: LayoutNode, x: number, y: number): void {
  node.x += x
  node.y += y
  if (!node.poly) return
  node.poly.dx += x
  node.poly.dy += y
}

export function offsetDescendants(node: LayoutNode, x: number, y: number): void {
  for (const child of node.children) offsetCurrentAndDescendants(child, x, y)
}

/** Lets the children catch up with a branch that has moved. Its outline has to be drawn anew then. */
export function settleDescendants(node: LayoutNode): void {
  if (node.poly) offsetDescendants(node, node.poly.dx, node.poly.dy)
  node.poly = undefined
}
