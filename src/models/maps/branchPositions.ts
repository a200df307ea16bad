import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import type { Point } from '../attributeTypes'
import type { PaperItemAttributes } from './branchAttributes'
import { sendPlaces } from './branchMoves'
import { validPropsXY } from './branchValidators'
import type { PaperItemModel } from './PaperItemModel'

const SILENT = { silent: true }

/** Where new mind maps have their central idea. */
export const CANVAS_MIDDLE = 500

/** What layouts shift by less isn't worth telling the other members. */
const NOTEWORTHY_MOVE = 1

/** To the nearest whole number, a half going up. Never a negative zero, which compares as another number. */
const round = (value: number): number => Math.floor(value + 0.5)

export const hasMoved = (item: PaperItemModel, { x, y }: Point): boolean => {
  const before = item.get('relative')
  if (!before) return true
  return Math.abs(x - before.x) > NOTEWORTHY_MOVE || Math.abs(y - before.y) > NOTEWORTHY_MOVE
}

/** Moves the item, as seen from its parent, for every member. */
export function setPosition(
  item: PaperItemModel,
  entityManager: EntityManager,
  point: Point,
  builder?: PatchBuilder<PaperItemAttributes>,
): void {
  if (!validPropsXY('position', point)) return
  const before = item.get('relative')
  if (hasMoved(item, point)) item.localChange = true
  item.updateProperty(entityManager, 'relative', point, builder)
  if (before && before.x > 0 !== point.x > 0) turnDescendants(item, entityManager)
  recalculateAbsolute(item, entityManager, true)
}

/**
 * What hangs on a branch grows away from the central idea, so it is mirrored when the branch goes to the
 * other side. Whoever moves the branch sees to that for everybody: others may have the map closed.
 */
function turnDescendants(item: PaperItemModel, entityManager: EntityManager): void {
  turnBranches(item.getDescendantModels(entityManager), entityManager)
}

/** Mirrors these branches of one map, for everybody. */
export function turnBranches(
  branches: readonly PaperItemModel[],
  entityManager: EntityManager,
): void {
  const placed = branches.filter((branch) => branch.has('relative'))
  for (const branch of placed) flip(branch, entityManager)
  if (placed[0]) sendPlaces(placed[0].getPaperId(), placed, entityManager)
}

/** Takes the place on the canvas that a layout gives, on this device only. */
export function setAbsolutePosition(
  item: PaperItemModel,
  entityManager: EntityManager,
  { x, y }: Point,
  { silent, recurse }: { silent: boolean; recurse: boolean },
): void {
  item.absX = x
  item.absY = y
  const parent = item.getParent(entityManager)
  const offset = { x: x - (parent?.absX ?? 0), y: y - (parent?.absY ?? 0) }
  if (parent && hasMoved(item, offset)) item.localChange = true
  item.set('relative', { x: round(offset.x), y: round(offset.y) }, { silent })
  if (recurse)
    for (const each of item.getDescendantModels(entityManager)) placeByParent(each, entityManager)
}

function placeByParent(item: PaperItemModel, entityManager: EntityManager): void {
  const parent = item.getParent(entityManager)
  if (!parent) return
  item.absX = (parent.absX ?? 0) + item.getX()
  item.absY = (parent.absY ?? 0) + item.getY()
}

/** Works out the place on the canvas from where the parent stands. */
export function recalculateAbsolute(
  item: PaperItemModel,
  entityManager: EntityManager,
  recurse: boolean,
): void {
  for (const each of getSubtree(item, entityManager, recurse)) placeByParent(each, entityManager)
}

/**
 * Like `recalculateAbsolute`, for the whole subtree, where items of older versions take their place from
 * `position`.
 */
export function relativeToAbsolute(item: PaperItemModel, entityManager: EntityManager): void {
  for (const each of getSubtree(item, entityManager, true)) {
    if (each.has('relative')) placeByParent(each, entityManager)
    else each.setAbsolutePosition(entityManager, each.get('position'))
  }
}

/** Mirrors the item to the other side of its parent, on this device only. */
export function flipHorizontal(
  item: PaperItemModel,
  entityManager: EntityManager,
  recurse: boolean,
): void {
  for (const each of getSubtree(item, entityManager, recurse)) flip(each, entityManager)
}

export function flipDescendants(item: PaperItemModel, entityManager: EntityManager): void {
  for (const each of item.getDescendantModels(entityManager)) flip(each, entityManager)
}

function flip(item: PaperItemModel, entityManager: EntityManager): void {
  const relative = item.get('relative')
  if (!relative) return
  item.set('relative', { x: 0 - relative.x, y: relative.y }, SILENT)
  item.localChange = true
  placeByParent(item, entityManager)
}

/** Parents come before their children, whose places follow from theirs. */
const getSubtree = (
  item: PaperItemModel,
  entityManager: EntityManager,
  recurse: boolean,
): PaperItemModel[] => (recurse ? [item, ...item.getDescendantModels(entityManager)] : [item])
