import type { EntityManager } from '../../entities/EntityManager'
import type { Point } from '../attributeTypes'
import type { PaperItemModel } from './PaperItemModel'
import type { PaperModel } from './PaperModel'

export type MapSide = 'left' | 'right'

interface Placement {
  paper: PaperModel
  entityManager: EntityManager
  /** Only beside the central idea: where somebody asked for it. Else where there is more room. */
  side?: MapSide | 'auto'
  /** Boxes need more room than texts on a line. */
  isBox?: boolean
  /** Children that the item is placed clear of; those that it has, unless others are given. */
  children?: readonly PaperItemModel[]
}

const getPoint = (item: PaperItemModel): Point => ({
  x: item.getAbsoluteX() ?? 0,
  y: item.getAbsoluteY() ?? 0,
})

/** Where a new branch goes that hangs on this item, as seen from it: beside it, below its other ones. */
export function placeBelow(parent: PaperItemModel, placement: Placement): Point {
  const { paper, entityManager, isBox = false } = placement
  const children = placement.children ?? parent.getChildModels(entityManager).models
  const gap = paper.getLayoutType() === 'NONE' ? 50 : 20
  const from = getPoint(parent)
  const getLowest = (items: readonly PaperItemModel[]) =>
    Math.max(0, ...items.map((each) => getPoint(each).y + gap - from.y))

  if (parent.get('type') === 'node') {
    const grandparent = parent.getParentModel(entityManager)
    const isRight = grandparent !== undefined && from.x > getPoint(grandparent).x
    const distance = isBox ? 350 : 200
    return { x: isRight ? distance : -distance, y: getLowest(children) }
  }
  const [right, left] = [true, false].map((isRight) =>
    children.filter((each) => getPoint(each).x > from.x === isRight),
  ) as [PaperItemModel[], PaperItemModel[]]
  const freeSide = right.length > left.length ? 'left' : 'right'
  const side = placement.side === 'auto' || !placement.side ? freeSide : placement.side
  const distance = (paper.isOrganicTheme() ? 300 : 500) + (isBox ? 200 : 0)
  return side === 'right'
    ? { x: distance, y: getLowest(right) }
    : { x: -distance, y: getLowest(left) }
}

/** The list position of an item among its siblings, which are ordered by how high they stand. */
export function getInsertListPosition(
  siblings: readonly PaperItemModel[],
  item: PaperItemModel,
  parent: PaperItemModel,
  /** Where it is to stand; where it stands, unless another place is given. */
  at: Point | null = item.get('relative'),
): number {
  const getPlace = (each: PaperItemModel) => (each.id === item.id ? at : each.get('relative'))
  const getRelativeY = (each: PaperItemModel) => getPlace(each)?.y ?? 0
  const isOnRight = (each: PaperItemModel) => (getPlace(each)?.x ?? 0) > 0
  const others = siblings.filter((each) => each.id !== item.id)
  const counted =
    parent.get('type') === 'mainidea'
      ? others.filter((each) => isOnRight(each) === isOnRight(item))
      : others
  const sorted = [...counted, item].sort((one, other) => getRelativeY(one) - getRelativeY(other))
  const place = sorted.indexOf(item)
  const [before, after] = [sorted[place - 1], sorted[place + 1]].map(
    (each) => each && (each.get('listPosition') ?? 0),
  )
  if (before === undefined) return after === undefined ? 1024 : after - 1024
  return after === undefined ? before + 1024 : (before + after) / 2
}
