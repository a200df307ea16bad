import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import type { Bounds, Point } from '../attributeTypes'
import { readCoordinate, readLength } from '../canvas/canvasLimits'
import { getArrowPoint, getArrowRect, getArrowResizedRect } from './arrowPoints'
import { calculateAnnotationLayout, calculateShapeLayout } from './drawingLayout'
import type { ProjectBoardItemModel } from './ProjectBoardItemModel'
import type { ArrowNode, ArrowNodes, ProjectBoardItemAttributes } from './whiteboardItemAttributes'
import { isCollection } from './whiteboardItemKinds'

/** Boxes that are known already, by id; null for arrows that are being measured. */
export type KnownBoxes = Map<string, Bounds | null>

/** The points between which an arrow leads. */
export interface ArrowEnds {
  from: Point
  to: Point
}

/** An end of an arrow: a point, or the centre of an item's box. */
type ArrowEnd = { point: Point; box?: Bounds; item?: ProjectBoardItemModel }

const atOrigin = (width: number, height: number): Bounds => ({ x: 0, y: 0, width, height })

/** Where the item lies on the canvas, or in its parent. */
export function getBounds(
  item: ProjectBoardItemModel,
  entityManager: EntityManager,
  arrows?: KnownBoxes,
): Bounds {
  if (isTied(item)) return getTiedBounds(item, entityManager, arrows)
  const { x, y } = readPoint(item.getPosition())
  const box = getOwnBox(item)
  return { ...box, x: x + box.x, y: y + box.y }
}

const readPoint = (point: Partial<Point> | null | undefined): Point => ({
  x: readCoordinate(point?.x),
  y: readCoordinate(point?.y),
})

export const getCenter = ({ x, y, width, height }: Bounds): Point => ({
  x: x + width / 2,
  y: y + height / 2,
})

/** What is seen of an item on the canvas: what lies in a collection or a list has no place of its own. */
export function getShownItem(
  item: ProjectBoardItemModel,
  entityManager: EntityManager,
): ProjectBoardItemModel {
  const parent = item.getParent(entityManager)
  return parent && parent.getType() !== 'section' ? parent : item
}

/** Moves the top left corner of the box, which isn't where the position of a drawing is. */
export function setPosition(
  item: ProjectBoardItemModel,
  entityManager: EntityManager,
  { x, y }: Point,
  builder?: PatchBuilder<ProjectBoardItemAttributes>,
): void {
  const box = getOwnBox(item)
  item.updateProperty(entityManager, 'position', { x: x - box.x, y: y - box.y }, builder)
}

const hasSize = ({ attributes: { width, height } }: ProjectBoardItemModel): boolean =>
  !!width || !!height

const limit = ({ x, y, width, height }: Bounds): Bounds => ({
  x: readCoordinate(x),
  y: readCoordinate(y),
  width: readLength(width),
  height: readLength(height),
})

/** The box as seen from the item's position. Only items of other clients come without a size. */
function getOwnBox(item: ProjectBoardItemModel): Bounds {
  const { type, width, height, data } = item.attributes
  if (hasSize(item)) return atOrigin(readLength(width), readLength(height))
  if (type === 'list_item') return atOrigin(0, 30)
  if (isCollection(item)) return atOrigin(230, 160)
  if (type === 'attachment') return atOrigin(146, 198)
  if (type === 'annotation') return limit({ ...atOrigin(0, 0), ...calculateAnnotationLayout(data) })
  if (type === 'shape' || type === 'arrow') return limit(calculateShapeLayout(data))
  return atOrigin(0, 0)
}

// Arrows between items

/** Whether an arrow lies where its ends are, and not at a position of its own. */
export function isTied(item: ProjectBoardItemModel): boolean {
  if (item.getType() !== 'arrow' || hasSize(item)) return false
  const { start, end } = item.getArrowNodes()
  return !!start || !!end
}

/** Whether both ends lie in one collection. */
const isHidden = (nodes: ArrowNodes, start: ArrowEnd, end: ArrowEnd): boolean =>
  !!nodes.start &&
  !!nodes.end &&
  nodes.start !== nodes.end &&
  start.item !== undefined &&
  start.item === end.item

function getTiedBounds(
  arrow: ProjectBoardItemModel,
  entityManager: EntityManager,
  arrows: KnownBoxes = new Map(),
): Bounds {
  arrows.set(arrow.id, null)
  const nodes = arrow.getArrowNodes()
  // An arrow that lacks one end stays beside the other.
  const start = getEnd(nodes.start || nodes.end, entityManager, arrows)
  const end = getEnd(nodes.end || nodes.start, entityManager, arrows)
  if (isHidden(nodes, start, end)) return { ...start.point, width: 0, height: 0 }
  const from = getSidePoint(start, end.point)
  const to = getSidePoint(end, from)
  const bounds = getArrowResizedRect(getArrowRect(from, to))
  arrows.set(arrow.id, bounds)
  return bounds
}

function getEnd(
  node: ArrowNode | null | undefined,
  entityManager: EntityManager,
  arrows: KnownBoxes,
): ArrowEnd {
  const origin = { x: 0, y: 0 }
  if (typeof node !== 'string') return { point: readPoint(node) }
  const tied = entityManager.getCollection('PROJECT_BOARD_ITEM').get(node)
  if (!tied) return { point: origin }
  const item = getShownItem(tied, entityManager)
  const known = arrows.get(item.id)
  // Arrows that are tied in a circle lie nowhere, as a missing item does.
  if (known === null) return { point: origin }
  const box = known ?? getBounds(item, entityManager, arrows)
  const centre = getCenter(box)
  const section = item.getSectionPosition(entityManager)
  return { point: { x: centre.x + section.x, y: centre.y + section.y }, box, item }
}

/** Null when one of them is missing, or nothing is seen between them. */
export function getArrowEnds(
  arrow: ProjectBoardItemModel,
  entityManager: EntityManager,
  known: KnownBoxes = new Map(),
): ArrowEnds | null {
  const items = entityManager.getCollection('PROJECT_BOARD_ITEM')
  const nodes = arrow.getArrowNodes()
  const { start, end } = nodes
  if (!start || !end) return null
  if ([start, end].some((node) => typeof node === 'string' && !items.get(node))) return null
  const boxes = new Map(known).set(arrow.id, null)
  const [from, to] = [getEnd(start, entityManager, boxes), getEnd(end, entityManager, boxes)]
  return isHidden(nodes, from, to) ? null : { from: from.point, to: to.point }
}

const getSidePoint = ({ point, box }: ArrowEnd, target: Point): Point =>
  box ? getArrowPoint(point, box.width, box.height, target) : point
