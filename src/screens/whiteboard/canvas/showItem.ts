import type { EntityManager } from '../../../entities/EntityManager'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { WhiteboardValue } from './WhiteboardContext'

/** Brings an item that has just got its place, and isn't laid out yet, into view unless all of it is seen. */
export function showItem(
  item: ProjectBoardItemModel,
  { getNode, isSeen, scrollTo }: WhiteboardValue,
  entityManager: EntityManager,
  covered?: number,
): void {
  const { x, y, ...size } = item.getBounds(entityManager)
  const around = getNode(item.getParentId())
  const bounds = { x: x + (around?.x ?? 0), y: y + (around?.y ?? 0), ...size }
  if (!isSeen(bounds)) scrollTo(bounds, covered)
}
