import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { newId } from '../../platform/random'
import type { Bounds } from '../attributeTypes'
import { getFirstAttributes, type NewItemValues } from './createItem'
import type { CanvasNode } from './createLayout'
import {
  getCollectionName,
  getCollectionText,
  getItemHeight,
  getItemWidth,
  normalizePosition,
} from './itemDefaults'
import type { ProjectBoardItemModel } from './ProjectBoardItemModel'
import { placeNewItem } from './placeNewItem'
import { getCenter } from './whiteboardGeometry'
import type { ProjectBoardItemAttributes, ProjectBoardItemType } from './whiteboardItemAttributes'

const buildPatches = () => new PatchBuilder<ProjectBoardItemAttributes>()

/**
 * Gathers items in a new collection of this type. The first of them lies on top. All of it is sent together,
 * so that nobody gets a collection with nothing in it.
 */
export function createCollection(
  type: ProjectBoardItemType,
  values: NewItemValues,
  items: readonly ProjectBoardItemModel[],
  entityManager: EntityManager,
): ProjectBoardItemModel {
  const parentId = newId()
  const look = { group: true, name: getCollectionName(), text: getCollectionText() }
  const attributes = getFirstAttributes(type, { ...values, ...look, _id: parentId }, entityManager)
  const batchId = entityManager.beginBatch()
  entityManager.addEntity({ entityType: 'PROJECT_BOARD_ITEM', attributes, batchId })
  items.forEach((entity, index) => {
    const patches = buildPatches().update('parentId', parentId).update('listPosition', index)
    entityManager.updateEntity({ entity, patches: patches.getPatches(), batchId })
  })
  entityManager.commitBatch({ batchId })
  return entityManager.getCollection('PROJECT_BOARD_ITEM').get(parentId) as ProjectBoardItemModel
}

/** The item then stands beside its collection, as near as there is room for something new. */
export function takeOutOfCollection(
  item: ProjectBoardItemModel,
  collection: Bounds,
  nodes: readonly CanvasNode[],
  entityManager: EntityManager,
): void {
  const type = item.getType()
  const bounds = item.getBounds(entityManager)
  // Items of other clients may come without a size.
  const width = bounds.width || getItemWidth(type)
  const height = bounds.height || getItemHeight(type)
  const { x, y } = getCenter(collection)
  const box = { ...normalizePosition([x, y], width, height), width, height }
  const { position, parentId = null } = placeNewItem(type, box, nodes)
  const patches = buildPatches()
  item.setParentId(entityManager, parentId, patches)
  item.setPosition(entityManager, position, patches)
  if (item.getType() === 'note') item.setListPosition(entityManager, -1, patches)
  entityManager.updateEntity({ entity: item, patches: patches.getPatches() })
}
