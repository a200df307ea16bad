import type { LayoutNode } from '../../engine/types'
import { drawInner, drawOutline } from './drawOutline'
import { getPush, getReach } from './getPush'
import { getRoomAbove } from './getRoomAbove'
import { COLLISION_PAD, type LayoutRun } from './LayoutRun'
import { resolveCollisions } from './resolveCollisions'

const shift = (nodes: readonly LayoutNode[], by: number): void => {
  for (const node of nodes) node.dy += by
}

/** Puts each child where it wants to be. A full layout stacks them, from the last one up. */
function placeChildren(node: LayoutNode, children: readonly LayoutNode[], run: LayoutRun): void {
  let edge = node.height
  for (let i = children.length - 1; i >= 0; i--) {
    const [child, above] = [children[i], children[i - 1]]
    if (run.full) {
      child.dx = getReach(child) + run.levelSpacing
      child.dy = edge - child.height / 2 + child.rise
    } else {
      child.dx = child.storedX + getPush(node, child, run)
      child.dy = child.storedY
    }
    child.offsetY = getRoomAbove(child, above, run.nodeSpacing)
    child.lastChild = !above || node.depth === 0
    drawOutline(child, node, run)
    edge = child.dy - child.height / 2 - child.offsetY - run.nodeSpacing - COLLISION_PAD
  }
}

/** The child at the node's height, or the nearest one; the later one when two are as near. */
const getNearestChild = (children: readonly LayoutNode[]): LayoutNode =>
  children.reduceRight((nearest, child) =>
    Math.abs(child.storedY) < Math.abs(nearest.storedY) ? child : nearest,
  )

/**
 * Branches that keep their places make room for the one beside their parent, on both sides of it. Who
 * changed what, and when, doesn't count: all members are to see the same map.
 */
function makeRoom(node: LayoutNode, children: readonly LayoutNode[], run: LayoutRun): void {
  const index = children.indexOf(getNearestChild(children))
  resolveCollisions(children.slice(0, index + 1).reverse(), node, run, false)
  resolveCollisions(children.slice(index), node, run, true)
}

/** From the highest of the places to the lowest. */
function getSpan(places: readonly number[]): { top: number; bottom: number } {
  const top = places.reduce((highest, y) => Math.min(highest, y))
  return { top, bottom: places.reduce((lowest, y) => Math.max(lowest, y)) }
}

/** Brings the stack of the children to the height of the node. */
function levelChildren({ depth, height }: LayoutNode, children: readonly LayoutNode[]): void {
  if (children.length === 1) children[0].dy = 0
  else if (depth !== 0) {
    const { top, bottom } = getSpan(children.flatMap(({ dy, height }) => [dy, dy + height]))
    shift(children, (bottom - top) / 2 - height)
  }
}

/** A branch goes to the middle of its children; around the central idea the children move. */
function centre(node: LayoutNode, children: readonly LayoutNode[]): void {
  const { top, bottom } = getSpan(children.map(({ dy }) => dy))
  const middle = (top + bottom) / 2
  if (node.depth !== 0) node.rise = middle
  if (node.depth !== 0 || Math.abs(middle) > 1) shift(children, -middle)
}

function arrange(node: LayoutNode, children: readonly LayoutNode[], run: LayoutRun): void {
  placeChildren(node, children, run)
  if (run.full) levelChildren(node, children)
  if (run.organic && !run.full) makeRoom(node, children, run)
  else resolveCollisions([...children].reverse(), node, run, false)
  if (run.full && children.length > 1) centre(node, children)
}

/** On the two sides of the central idea, as if there were no others. */
function getGroups({ depth, children }: LayoutNode): LayoutNode[][] {
  if (depth !== 0) return [children]
  const isOnRight = ({ storedX }: LayoutNode) => storedX > 0
  return [children.filter((child) => !isOnRight(child)), children.filter(isOnRight)]
}

/** Layouts have thousands of outlines to keep. That of a branch on which nothing hangs is drawn fast. */
function forgetOutlines(children: readonly LayoutNode[]): void {
  for (const child of children) if (!child.inner) child.outline = undefined
}

/** Gives what hangs on a node its place as seen from there. The children's own have theirs by then. */
export function arrangeChildren(node: LayoutNode, run: LayoutRun): void {
  const { children } = node
  node.rise = 0
  node.inner = undefined
  node.outline = undefined
  if (children.length === 0 || !run.enabled) return
  for (const group of getGroups(node)) if (group.length > 0) arrange(node, group, run)
  if (node.depth !== 0) node.inner = drawInner(children)
  forgetOutlines(children)
}
