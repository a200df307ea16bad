import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { ProjectBoardItemModel } from './ProjectBoardItemModel'
import type { ProjectBoardItemAttributes } from './whiteboardItemAttributes'

const buildPatches = () => new PatchBuilder<ProjectBoardItemAttributes>()

/** What goes with an item. */
export const listContents = (item: ProjectBoardItemModel, entityManager: EntityManager) =>
  item.getType() === 'section' ? [] : item.getChildren(entityManager)

/**
 * What stands in a section stays on the whiteboard, where it was; what lies in a collection goes with it.
 * Nothing happens where somebody else has been faster.
 */
export function deleteItem(item: ProjectBoardItemModel, entityManager: EntityManager): void {
  if (!entityManager.getCollection('PROJECT_BOARD_ITEM').get(item.id)) return
  const batchId = entityManager.beginBatch()
  const section = item.getPosition()
  for (const entity of item.getType() === 'section' ? item.getChildren(entityManager) : []) {
    const { x, y } = entity.getPosition()
    const patches = buildPatches()
      .update('parentId', null)
      .update('position', { x: section.x + x, y: section.y + y })
    entityManager.updateEntity({ entity, patches: patches.getPatches(), batchId })
  }
  const patches = buildPatches().update('deleted', true).getPatches()
  // Each by itself: what somebody else adds meanwhile outlives the collection.
  for (const entity of item.isGroup() ? item.getChildren(entityManager) : []) {
    entityManager.updateEntity({ entity, patches, batchId })
  }
  entityManager.updateEntity({ entity: item, patches, batchId })
  entityManager.commitBatch({ batchId })
}
