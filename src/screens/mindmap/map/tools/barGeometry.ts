import type { LayoutNode, Point } from '../../../../layout/engine/types'
import type { MapSide } from '../../../../models/maps/branchPlacement'

/** How far the add buttons keep off the item, in units of the map. */
const CLEARANCE = 18

/** Of the action bar, in pixels. Its pointer's tip stands so far above the item. */
export const BAR = { height: 40, pointer: 6, rise: 10, button: 40, gap: 2 } as const

export const getBarWidth = (buttons: number): number =>
  buttons * BAR.button + (buttons + 1) * BAR.gap

/** Of a node's box, or the outer end of a line. */
function getMiddle({ model, x, width, right }: LayoutNode): number {
  if (!model.isBoxBranch()) return x
  return right ? x - width / 2 : x + width / 2
}

/** The point of the map that the action bar belongs to, above the item. */
export const findBarAnchor = (node: LayoutNode): Point => ({
  x: getMiddle(node),
  y: node.y - node.height / 2,
})

interface AddPlace extends Point {
  /** In which direction the map grows there. */
  side: MapSide
}

/** The points of the map that add buttons belong to. The central idea grows to both sides. */
export function listAddPlaces({ model, x, y, width, right }: LayoutNode): AddPlace[] {
  if (!model.isMainIdea()) {
    return [right ? { x: x + CLEARANCE, y, side: 'right' } : { x: x - CLEARANCE, y, side: 'left' }]
  }
  const reach = width / 2 + CLEARANCE
  return [
    { x: x - reach, y, side: 'left' },
    { x: x + reach, y, side: 'right' },
  ]
}
