import { isEqual } from '../../app/isEqual'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { newId } from '../../platform/random'
import { createItem, type NewItemValues } from './createItem'
import { getCollectionName, getCollectionText } from './itemDefaults'
import type { ProjectBoardItemModel } from './ProjectBoardItemModel'
import type { ProjectBoardItemAttributes, ProjectBoardItemType } from './whiteboardItemAttributes'

const buildPatches = () => new PatchBuilder<ProjectBoardItemAttributes>()

/** Gathers items in a new collection of this type. The first of them lies on top. */
export function createCollection(
  type: ProjectBoardItemType,
  values: NewItemValues,
  items: readonly ProjectBoardItemModel[],
  entityManager: EntityManager,
): ProjectBoardItemModel {
  const collection = createItem(
    type,
    {
      ...values,
      _id: newId(),
      group: true,
      name: getCollectionName(),
      text: getCollectionText(),
    },
    entityManager,
  )
  const batchId = entityManager.beginBatch()
  items.forEach((entity, index) => {
    const patches = buildPatches().update('parentId', collection.id).update('listPosition', index)
    entityManager.updateEntity({ entity, patches: patches.getPatches(), batchId })
  })
  entityManager.commitBatch({ batchId })
  return collection
}

/** Between a collection and what was taken out of it, and between that and the next one. */
const GAP = 20

/** The item then stands beside its collection, which is drawn as wide as this. */
export function takeOutOfCollection(
  item: ProjectBoardItemModel,
  collection: ProjectBoardItemModel,
  drawnWidth: number,
  entityManager: EntityManager,
): void {
  const parentId = collection.getParentId()
  const { models } = entityManager
    .getCollection('PROJECT_BOARD_ITEM')
    .filterByProjectBoardId(collection.getProjectBoardId())
  let { x, y } = collection.getPosition()
  x += drawnWidth + GAP
  const liesThere = (other: ProjectBoardItemModel) =>
    other.getParentId() === parentId && isEqual(other.getPosition(), { x, y })
  // What was taken out before would be hidden.
  while (models.some(liesThere)) {
    x += GAP
    y += GAP
  }
  const patches = buildPatches()
  item.setParentId(entityManager, parentId, patches)
  item.setPosition(entityManager, { x, y }, patches)
  if (item.getType() === 'note') item.setListPosition(entityManager, -1, patches)
  entityManager.updateEntity({ entity: item, patches: patches.getPatches() })
}
