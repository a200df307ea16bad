import type { Area } from '../../../../layout/drawing/types'
import type { LayoutNode, Point } from '../../../../layout/engine/types'
import type { MapSide } from '../../../../models/maps/branchPlacement'
import { branchTabs } from '../../branch/branchTabs'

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

/** What the bar and the buttons of a branch take at a zoom, in units of the map. */
export function getToolsReach(node: LayoutNode, zoom: number): Area {
  const { x } = findBarAnchor(node)
  const half = getBarWidth(MOST_BUTTONS) / 2 / zoom
  const ends = listAddPlaces(node).map((place) =>
    place.side === 'left' ? place.x - BUTTON / zoom : place.x + BUTTON / zoom,
  )
  const [left, right] = [Math.min(x - half, ...ends), Math.max(x + half, ...ends)]
  const top = node.y - node.height / 2 - (BAR.height + BAR.pointer + BAR.rise) / zoom
  const bottom = node.y + Math.max(node.height / 2, BUTTON / zoom)
  return { x: left, y: top, width: right - left, height: bottom - top }
}

/** Of the add buttons, in pixels. */
const BUTTON = 50

/** In the bar: one for each tab of the branch's page, and the vote. */
const MOST_BUTTONS = branchTabs.length + 1
