import type { EntityManager } from '../../entities/EntityManager'
import type { Patch } from '../../entities/patchEngine'
import type { Bounds } from '../attributeTypes'
import { createLayout, listBoxes } from './createLayout'
import { moveItem } from './dropItem'
import type { ProjectBoardItemModel } from './ProjectBoardItemModel'
import { placeNewItem } from './placeNewItem'
import { getBounds } from './whiteboardGeometry'

/** Whether the user has just put it where it is, and the service may not know yet. */
function isBeingPlaced(
  { id }: ProjectBoardItemModel,
  { outboundMessageManager: queue }: EntityManager,
): boolean {
  const isMove = ({ path }: Patch) => path === '/position'
  return (
    queue.isNew(id) ||
    queue.getPendingChanges(id).some(({ data }) => (data.patches as Patch[]).some(isMove))
  )
}

/**
 * Two kinds of items that were added in one place have the same middle. Where that was taken already, both were
 * put right beside the same neighbour: they begin or end in one line. Rounding may part them a little.
 */
function haveSamePlace(one: Bounds, other: Bounds): boolean {
  const isAligned = (start: number, length: number, otherStart: number, otherLength: number) =>
    [0, 0.5, 1].some(
      (part) => Math.abs(start + part * length - otherStart - part * otherLength) <= 1,
    )
  return (
    isAligned(one.x, one.width, other.x, other.width) &&
    isAligned(one.y, one.height, other.y, other.height)
  )
}

/**
 * To be called with what others have just put on a whiteboard. People who add something at the same time find
 * the same free place, where one item would hide the other from everybody. The one that the service hears of
 * later makes way: on its user's device, it still waits for the service's word.
 */
export function makeWay(arrived: ProjectBoardItemModel, entityManager: EntityManager): void {
  if (entityManager.outboundMessageManager.messageQueue.length === 0) return
  const items = entityManager
    .getCollection('PROJECT_BOARD_ITEM')
    .filterByProjectBoardId(arrived.getProjectBoardId())
  const place = getBounds(arrived, entityManager)
  const isHidden = (item: ProjectBoardItemModel) =>
    item !== arrived &&
    item.getType() !== 'arrow' &&
    item.getParentId() === arrived.getParentId() &&
    isBeingPlaced(item, entityManager) &&
    haveSamePlace(getBounds(item, entityManager), place)
  const own = items.models.find(isHidden)
  // The entries of a list or a collection stand in its order, wherever they are said to be.
  const box = own && listBoxes(createLayout(items.models, entityManager)).find(isOf(own))
  if (!box) return
  const others = createLayout(items.excludeProjectBoardItem(own.id).models, entityManager)
  const { position, parentId = null } = placeNewItem(own.getType(), box, others)
  moveItem(own, { kind: 'move', position, parentId }, entityManager)
}

const isOf =
  (item: ProjectBoardItemModel) =>
  ({ id }: { id: string }): boolean =>
    id === item.id
