import { sortByKey } from '../../entities/sortByKey'
import type { PaperItemModel } from './PaperItemModel'

const FULL_TURN = 2 * Math.PI

/** Clockwise from straight above the parent, as y grows downwards. */
export function getAngle(item: PaperItemModel): number {
  const angle = Math.atan2(item.getY(), item.getX()) + Math.PI / 2
  return angle < 0 ? angle + FULL_TURN : angle
}

/**
 * The right side from the top down, then the left side from the bottom up. Those with the same place, or none,
 * keep their order.
 */
export function orderAroundParent(siblings: readonly PaperItemModel[]): PaperItemModel[] {
  const getPlace = (item: PaperItemModel) =>
    (item.getListPosition() ?? 0) * (item.isLeft() ? -1 : 1)
  return sortByKey(sortByKey(siblings, getPlace), (item) => (item.isLeft() ? 1 : 0))
}
