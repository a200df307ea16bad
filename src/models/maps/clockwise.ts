import type { PaperItemModel } from './PaperItemModel'

const FULL_TURN = 2 * Math.PI

/** Clockwise from straight above the parent, as y grows downwards. */
export function getAngle(item: PaperItemModel): number {
  const angle = Math.atan2(item.getY(), item.getX()) + Math.PI / 2
  return angle < 0 ? angle + FULL_TURN : angle
}

/** More than any list position. */
const LEFT_SIDE = 1_000_000_000

/** The right side from the top down, then the left side from the bottom up. */
export function getOrderAroundParent(item: PaperItemModel): number {
  const position = item.getListPosition() ?? 0
  return item.isLeft() ? LEFT_SIDE - position : position
}
