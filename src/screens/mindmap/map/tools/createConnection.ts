import type { EntityManager } from '../../../../entities/EntityManager'
import { log } from '../../../../log'
import type { PaperItemModel } from '../../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { newId } from '../../../../platform/random'

/** Whether a line leads from the first to the second. One the other way round doesn't count. */
export function isConnected(
  [sourceId, targetId]: readonly string[],
  entityManager: EntityManager,
): boolean {
  const items = entityManager.getCollection('PAPER_ITEM')
  return items
    .filterRelationshipsById(sourceId ?? '')
    .some((line) => line.get('sourceId') === sourceId && line.get('targetId') === targetId)
}

/** Joins two items in the order in which they were selected. */
export function createConnection(
  ids: readonly string[],
  paper: PaperModel,
  entityManager: EntityManager,
): PaperItemModel | undefined {
  if (!paper.checkPermission('paper/paperItem/create')) return undefined
  if (ids.length !== 2 || isConnected(ids, entityManager)) return undefined
  const items = entityManager.getCollection('PAPER_ITEM')
  const [sourceId, targetId] = ids
  const source = items.get(sourceId)
  if (!source || !items.get(targetId)) {
    log(
      `PaperToolbar.onPressCreateConnection: source/target does not exist. sourceId=${sourceId} targetId=${targetId}`,
    )
    return undefined
  }
  const line = entityManager.addEntity({
    entityType: 'PAPER_ITEM',
    attributes: {
      _id: newId(),
      type: 'relationship',
      paperId: source.getPaperId(),
      createdBy: entityManager.user?.id,
      sourceId,
      targetId,
    },
  })
  paper.updateLocalLastUpdatedValues(entityManager)
  return line
}
