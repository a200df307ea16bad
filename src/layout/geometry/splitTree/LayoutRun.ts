/** Room that a push leaves between two outlines, and so part of every gap. */
export const COLLISION_PAD = 3
const NODE_SPACING = 10
const TREE_SPACING = 20

const levelSpacing = 120
const directionStyleSpacing = 130
const organicSpacing = 50

/** What holds for all branches while one map is laid out. */
export type LayoutRun = {
  /** Every position is computed; else branches keep theirs as far as there is room. */
  full: boolean
  /** Without it, all branches stay where their items say. */
  enabled: boolean
  organic: boolean
  /** Between a branch and its children. */
  levelSpacing: number
  /** Above a branch that has a sibling above it. */
  nodeSpacing: number
  /** Above other branches. */
  treeSpacing: number
}

function getLevelSpacing(organic: boolean, themeId: string | null): number {
  if (organic) return organicSpacing
  return themeId === 'direction' ? directionStyleSpacing : levelSpacing
}

export function startRun(
  full: boolean,
  enabled: boolean,
  organic: boolean,
  themeId: string | null,
): LayoutRun {
  return {
    full,
    enabled: full || enabled,
    organic,
    levelSpacing: getLevelSpacing(organic, themeId),
    nodeSpacing: organic ? COLLISION_PAD : NODE_SPACING - COLLISION_PAD,
    treeSpacing: organic ? 2 * COLLISION_PAD : TREE_SPACING - COLLISION_PAD,
  }
}
