import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { LayoutNode } from './types'

let latestLook = 0

/** Tells views that they have to draw a node anew. */
export function renewLook(node: LayoutNode): void {
  latestLook += 1
  node.look = latestLook
}

const NO_ITEMS: readonly PaperItemModel[] = []

/**
 * A node about which nothing is known yet. It has all fields from the start, even empty ones, and no
 * whole number where a fraction may come: layouts make thousands of nodes and go through them, which
 * takes many times as long when these change their shape.
 */
export function createNode(
  model: PaperItemModel,
  depth: number,
  parent: LayoutNode | undefined,
): LayoutNode {
  const node: LayoutNode = {
    id: model.id,
    model,
    parent,
    children: [],
    _children: undefined,
    depth,
    x: Number.NaN,
    y: Number.NaN,
    width: Number.NaN,
    height: Number.NaN,
    text: '',
    organic: false,
    labelWidth: undefined,
    category: undefined,
    reactions: 0,
    offsetY: 0,
    hasIndicators: undefined,
    right: undefined,
    lastChild: undefined,
    cx: undefined,
    cy: undefined,
    branchShape: undefined,
    branchBounds: undefined,
    look: 0,
    revision: -1,
    childItems: NO_ITEMS,
    isLinked: false,
    storedX: Number.NaN,
    storedY: Number.NaN,
    dx: Number.NaN,
    dy: Number.NaN,
    neighbour: undefined,
    rise: Number.NaN,
    run: undefined,
    isArranged: false,
    isChanged: true,
    hasMoved: false,
    inner: undefined,
    outline: undefined,
    drawnFor: undefined,
  }
  renewLook(node)
  return node
}
