import type { Bounds, Point } from '../attributeTypes'
import { type CanvasNode, listBoxes } from './createLayout'
import { isWithin } from './findDropTarget'
import { findNearestPlace } from './findNearestPlace'
import type { ProjectBoardItemType } from './whiteboardItemAttributes'
import { getDropAccept } from './whiteboardItemKinds'

/** What a section is called stands at its top. */
const TITLE = 40

interface Place {
  position: Point
  parentId?: string
}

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
  const section = taken.findLast(
    (node) => node.model.getType() === 'section' && isWithin(item, node),
  )
  if (section && getDropAccept('section').includes(type)) {
    const title = { ...section, height: TITLE }
    const { x, y } = findNearestPlace(item, [title, ...taken.filter((node) => node !== section)])
    if (isWithin({ ...item, x, y }, section)) {
      return { position: { x: x - section.x, y: y - section.y }, parentId: section.id }
    }
  }
  return { position: findNearestPlace(item, taken) }
}
