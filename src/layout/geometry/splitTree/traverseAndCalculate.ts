import type { LayoutNode } from '../../engine/types'
import { buildBoundsAndPoly } from './buildBoundsAndPoly'
import { getPush, getReach } from './getPush'
import { getRoomAbove } from './getRoomAbove'
import { COLLISION_PAD, type LayoutRun } from './LayoutRun'
import { offsetDescendants } from './moving'
import { resolveCollisions } from './resolveCollisions'

/**
 * Lays out what hangs on each child and, in a full layout, stacks the children from the last one up.
 * `pushed` is how far the node itself was pushed outwards, which its children have yet to follow.
 */
function placeChildren(node: LayoutNode, run: LayoutRun, pushed: number): void {
  const { children } = node
  let edge = node.y + node.height
  for (let i = children.length - 1; i >= 0; i--) {
    const [child, above] = [children[i], children[i - 1]]
    child.x = run.full ? node.x + getReach(child) + run.levelSpacing : child.x + pushed
    if (run.full) child.y = edge - child.height / 2
    const push = getPush(node, child, run)
    child.x += push
    child.offsetY = getRoomAbove(child, above, run.nodeSpacing)
    child.lastChild = !above || node.depth === 0
    traverseAndCalculate(child, run, pushed + push)
    edge = child.y - child.height / 2 - child.offsetY - run.nodeSpacing - COLLISION_PAD
  }
}

/** The child at the node's height, or the nearest one; the later one when two are as near. */
function getNearestChild({ y, children }: LayoutNode): LayoutNode {
  return children.reduceRight((nearest, child) =>
    Math.abs(child.y - y) < Math.abs(nearest.y - y) ? child : nearest,
  )
}

/** Branches that keep their places make room for the one that was changed, on both sides of it. */
function makeRoom(node: LayoutNode, run: LayoutRun): void {
  const { children } = node
  const anchor = children.find(({ model }) => model.dirty) ?? getNearestChild(node)
  const index = children.indexOf(anchor)
  resolveCollisions(children.slice(0, index + 1).reverse(), node, run, false)
  resolveCollisions(children.slice(index), node, run, true)
}

/** From the highest of the places to the lowest. */
function getSpan(places: readonly number[]): { top: number; bottom: number } {
  const top = places.reduce((highest, y) => Math.min(highest, y))
  return { top, bottom: places.reduce((lowest, y) => Math.max(lowest, y)) }
}

/** Brings the stack of the children to the height of the node. */
function levelChildren(node: LayoutNode): void {
  const { children, depth, height, y } = node
  if (children.length === 1) offsetDescendants(node, 0, y - children[0].y)
  else if (depth !== 0) {
    const { top, bottom } = getSpan(children.flatMap((child) => [child.y, child.y + child.height]))
    offsetDescendants(node, 0, (bottom - top) / 2 - height)
  }
}

/** A branch goes to the middle of its children; around the central idea the children move. */
function centre(node: LayoutNode): void {
  const { top, bottom } = getSpan(node.children.map(({ y }) => y))
  const middle = (top + bottom) / 2
  if (node.depth !== 0) node.y = middle
  else if (Math.abs(node.y - middle) > 1) offsetDescendants(node, 0, node.y - middle)
}

/** Places all that hangs on a node, and draws the node's outline around it. */
export function traverseAndCalculate(node: LayoutNode, run: LayoutRun, pushed = 0): void {
  const { children, parent } = node
  if (children.length > 0) {
    placeChildren(node, run, pushed)
    if (run.full) levelChildren(node)
    if (run.organic && !run.full) makeRoom(node, run)
    else resolveCollisions([...children].reverse(), node, run, false)
    if (run.full && children.length > 1) centre(node)
  }
  if (parent) buildBoundsAndPoly(node, parent, run)
}
