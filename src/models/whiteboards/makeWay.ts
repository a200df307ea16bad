import type { EntityManager } from '../../entities/EntityManager'
import type { Patch } from '../../entities/patchEngine'
import type { Bounds } from '../attributeTypes'
import { createLayout, listBoxes } from './createLayout'
import { moveItem } from './dropItem'
import type { ProjectBoardItemModel } from './ProjectBoardItemModel'
import { placeNewItem } from './placeNewItem'
import { getBounds, getCenter } from './whiteboardGeometry'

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

/** As two kinds of items have that were added in one place, but for what rounding does. */
function haveSameMiddle(one: Bounds, other: Bounds): boolean {
  const [a, b] = [getCenter(one), getCenter(other)]
  return Math.abs(a.x - b.x) <= 1 && Math.abs(a.y - b.y) <= 1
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
    haveSameMiddle(getBounds(item, entityManager), place)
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
