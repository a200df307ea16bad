import { warn } from '../../../app/log'
import type { LayoutNode } from '../../engine/types'
import { buildBoundsAndPoly } from './buildBoundsAndPoly'
import { COLLISION_PAD, type LayoutRun } from './LayoutRun'
import { offsetCurrentAndDescendants, settleDescendants } from './moving'
import { Outline } from './Outline'

const MOST_STEPS = 31

/** The line of an organic branch changes its shape as the branch moves. */
function moveVertically(node: LayoutNode, parent: LayoutNode, run: LayoutRun, by: number): void {
  offsetCurrentAndDescendants(node, 0, by)
  if (!run.organic || run.full) return
  settleDescendants(node)
  buildBoundsAndPoly(node, parent, run)
}

/** Moves a branch that crosses others just far enough, by halving the distance again and again. */
function pushAway(
  node: LayoutNode,
  others: Outline,
  direction: number,
  move: (by: number) => void,
): void {
  let distance = (node.poly?.getHeight() ?? 0) + others.getHeight()
  if (distance <= 1) return
  let steps = 0
  while (distance > 1 && steps < MOST_STEPS) {
    distance /= 2
    const isOnwards = steps === 0 || node.poly?.crosses(others)
    move(isOnwards ? direction * distance : -direction * distance)
    steps += 1
  }
  if (steps === MOST_STEPS) warn('LAYOUT: Excessive loop, check map')
  move(direction * COLLISION_PAD)
}

/**
 * Pushes siblings up, or down when inverted, until their outlines don't cross those of the siblings
 * before them. The first one stays.
 */
export function resolveCollisions(
  siblings: readonly LayoutNode[],
  parent: LayoutNode,
  run: LayoutRun,
  invert: boolean,
): void {
  const others = new Outline()
  others.include(siblings[0].x, siblings[0].y)
  let pushed = 0
  for (const sibling of siblings) {
    // In a full layout a push moves all that are stacked beyond, so that they keep their distance.
    if (run.full) offsetCurrentAndDescendants(sibling, 0, pushed)
    const { y } = sibling
    if (sibling.poly?.crosses(others)) {
      pushAway(sibling, others, invert ? 1 : -1, (by) => moveVertically(sibling, parent, run, by))
    }
    pushed += sibling.y - y
    if (sibling.poly) others.lineAround(sibling.poly)
  }
}
