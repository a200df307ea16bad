import { ServerTime } from '../../api/serverTime'
import type { EntityManager } from '../../entities/EntityManager'
import { newId } from '../../platform/random'
import {
  getItemBoxShape,
  getItemHeight,
  getItemName,
  getItemStrokeColour,
  getItemText,
  getItemWidth,
  normalizePosition,
} from './itemDefaults'
import type { ProjectBoardItemModel } from './ProjectBoardItemModel'
import type { ProjectBoardItemAttributes, ProjectBoardItemType } from './whiteboardItemAttributes'

/** The size and the position mean something else here than in the item. */
export interface NewItemValues extends Partial<ProjectBoardItemAttributes> {
  projectBoardId: string
  /** What the item has in its middle; without it, it lies at the origin of the canvas. */
  position?: ProjectBoardItemAttributes['position']
  /** Of a picture, in pixels. */
  width?: number | null
  height?: number | null
}

/** What a new item of its kind begins with. */
export function getFirstAttributes(
  type: ProjectBoardItemType,
  { position: middle, width: pixelWidth, height: pixelHeight, ...given }: NewItemValues,
  { user }: EntityManager,
): Partial<ProjectBoardItemAttributes> {
  const width = getItemWidth(type)
  const isMeasured = type === 'image' && pixelWidth && pixelHeight
  const height = isMeasured ? Math.floor((width * pixelHeight) / pixelWidth) : getItemHeight(type)
  return {
    _id: newId(),
    type,
    createdAt: ServerTime.timestamp(),
    createdBy: user?.id,
    stroke: getItemStrokeColour(type),
    boxShape: getItemBoxShape(type),
    name: getItemName(type),
    text: getItemText(type),
    position: middle ? normalizePosition([middle.x, middle.y], width, height) : { x: 0, y: 0 },
    width,
    height,
    ...given,
  }
}

/** Puts a new item on a whiteboard. */
export function createItem(
  type: ProjectBoardItemType,
  values: NewItemValues,
  entityManager: EntityManager,
): ProjectBoardItemModel {
  const attributes = getFirstAttributes(type, values, entityManager)
  return entityManager.addEntity({ entityType: 'PROJECT_BOARD_ITEM', attributes })
}
