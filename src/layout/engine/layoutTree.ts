import type { LayoutManager } from './LayoutManager'
import type { LayoutNode, Point } from './types'

/** The node and all below it, each before its children. */
export function flattenTree(
  node: LayoutNode,
  list: LayoutNode[] = [],
  includeHidden = false,
): LayoutNode[] {
  list.push(node)
  for (const child of node.children) flattenTree(child, list, includeHidden)
  if (includeHidden && node._children) {
    for (const child of node._children) flattenTree(child, list, true)
  }
  return list
}

/** The nodes below it. */
export const getDescendants = (node: LayoutNode): LayoutNode[] => flattenTree(node).slice(1)

const isFoldedAway = (node: LayoutNode): boolean => node.parent?._children?.includes(node) === true

/** Maps ask for single nodes all the time: for every item that changes, to begin with. */
function getNodes(engine: LayoutManager): Map<string, LayoutNode> {
  const { node } = engine
  engine.nodesById ??= new Map(
    node ? flattenTree(node, [], true).map((each) => [each.id, each]) : [],
  )
  return engine.nodesById
}

/** The node of an item at or below `start`, which is the central idea when none is given. */
export function lookupNode(
  engine: LayoutManager,
  start: LayoutNode | null | undefined,
  id: string | null | undefined,
  includeHidden: boolean,
): LayoutNode | null {
  const found = (id && getNodes(engine).get(id)) || null
  const top = start ?? engine.node
  for (let node = found; node && node !== top; node = node.parent ?? null) {
    if (!node.parent || (!includeHidden && isFoldedAway(node))) return null
  }
  return found
}

/** The visible nodes that are not below the node, nor the node itself. */
export function invertTreeSelection(root: LayoutNode, node: LayoutNode): LayoutNode[] {
  const subtree = new Set(flattenTree(node))
  return flattenTree(root).filter((each) => !subtree.has(each))
}

/** Tells the next layout what has changed: the item and all above it, the central idea apart. */
export function markDirty(node: LayoutNode): void {
  for (let each: LayoutNode | undefined = node; each?.parent; each = each.parent) {
    each.model.dirty = true
  }
}

export function absoluteToRelativePoint(x: number, y: number, node: LayoutNode): Point {
  const point = { x, y }
  for (let each: LayoutNode | undefined = node; each; each = each.parent) {
    point.x -= each.x
    point.y -= each.y
  }
  return point
}
