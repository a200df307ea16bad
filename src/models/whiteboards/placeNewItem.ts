import type { Bounds, Point } from '../attributeTypes'
import { type CanvasNode, listBoxes } from './createLayout'
import { liesWithin } from './findDropTarget'
import { findNearestPlace } from './findNearestPlace'
import { getCenter } from './whiteboardGeometry'
import type { ProjectBoardItemType } from './whiteboardItemAttributes'
import { getDropAccept } from './whiteboardItemKinds'

/** What a section is called stands at its top. */
const TITLE = 40

/** Between an item that would stick out of a section and the edge that it stays behind. */
const EDGE = 20

interface Place {
  position: Point
  parentId?: string
}

/** Where one side of an item begins once it has been pushed into a section. */
function push(start: number, length: number, from: number, to: number): number {
  if (start < from) return from + EDGE
  return start + length > to ? to - EDGE - length : start
}

const pushInto = (section: Bounds, { x, y, width, height }: Bounds): Bounds => ({
  x: push(x, width, section.x, section.x + section.width),
  y: push(y, height, section.y, section.y + section.height),
  width,
  height,
})

/**
 * Where a new item hides nothing, as near as there is room. Whoever looks into a section wants it there: it
 * then belongs to the section, and goes along with it. Arrows lie over all else.
 */
export function placeNewItem(
  type: ProjectBoardItemType,
  item: Bounds,
  nodes: readonly CanvasNode[],
): Place {
  const taken = listBoxes(nodes).filter(({ model }) => model.getType() !== 'arrow')
  const middle = { ...getCenter(item), width: 0, height: 0 }
  const section = taken.findLast(
    (node) => node.model.getType() === 'section' && liesWithin(middle, node),
  )
  if (section && getDropAccept('section').includes(type)) {
    const title = { ...section, height: TITLE }
    const others = taken.filter((node) => node !== section)
    const { x, y } = findNearestPlace(pushInto(section, item), [title, ...others])
    if (liesWithin({ ...item, x, y }, section)) {
      return { position: { x: x - section.x, y: y - section.y }, parentId: section.id }
    }
  }
  return { position: findNearestPlace(item, taken) }
}
