import type { LayoutNode } from '../../engine/types'

const TOOLBAR_PADDING = 10
const CATEGORY_SPACING = 12
const REACTION_WIDTH = 35
const REACTION_HEIGHT = 22

/** The reactions to a branch stand above it, in a second row when the first is full. */
function getReactionRoom({ reactions, width }: LayoutNode): number {
  if (reactions === 0) return 0
  return reactions > Math.floor(width / REACTION_WIDTH) ? 2 * REACTION_HEIGHT : REACTION_HEIGHT
}

/** Where a category begins or ends, its frame needs room; where two meet, both do. */
function getCategoryRoom(category: string | undefined, above: string | undefined, spacing: number) {
  if (category === above) return 0
  return spacing + (category && above ? 2 : 1) * CATEGORY_SPACING
}

/** What a branch keeps free above itself, below the sibling that stands there. */
export function getRoomAbove(
  node: LayoutNode,
  above: LayoutNode | undefined,
  nodeSpacing: number,
): number {
  return (
    getReactionRoom(node) +
    getCategoryRoom(node.category, above?.category, nodeSpacing) +
    (above?.hasIndicators ? TOOLBAR_PADDING : 0)
  )
}
