import type { BaseModel } from '../../entities/BaseModel'
import { wasJustPlaced } from '../../entities/branchLayouts'
import { Permissions } from '../../entities/Permissions'
import { getMessagePatches } from '../../entities/pendingChanges'
import { turnBranches } from '../../models/maps/branchPositions'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { getEntityIds } from '../../sync/PendingChanges'
import { isEqual } from '../isEqual'
import type { Controller } from './Controller'
import { runLater } from './session'

/*
 * Whoever moves a branch of a mind map to the other side mirrors what hangs on it, for everybody. They
 * can't do so with what others are adding meanwhile, and some clients send the branch alone. What they leave
 * behind is mirrored here, and only once: whatever has another place by then isn't left behind, and devices that
 * do this at the same time send the same places.
 */

/** In ms. The mover's word on what hangs on a branch comes right before the branch or right behind it. */
const PATIENCE = 3000

const isOnRight = (branch: PaperItemModel): boolean => branch.getX() > 0

/** The branches that the user has just put somewhere, each before those that hang on it. */
function listPlaced({ entityManager, outboundMessageManager: queue }: Controller) {
  if (!entityManager || !queue) return []
  const isPlaced = ({ id, attributes }: PaperItemModel) =>
    queue.isNew(id) ||
    queue
      .getPendingChanges(id)
      .flatMap((message) => getMessagePatches(message, attributes))
      .some(({ path }) => path === '/relative')
  const ids = new Set(queue.messageQueue.flatMap(getEntityIds))
  return entityManager
    .getCollection('PAPER_ITEM')
    .filterByIds([...ids])
    .filter((item) => item.isNode() && isPlaced(item))
    .sort((a, b) => a.calculateDepth(entityManager) - b.calculateDepth(entityManager))
}

/**
 * To be called before others' changes of mind maps are taken in. Gives what is to be called afterwards: what the
 * user has just hung on a branch then goes along to its other side, since nobody else knows of it yet.
 */
export function watchSides(controller: Controller): () => void {
  const { entityManager } = controller
  const getParent = (branch: PaperItemModel) => {
    const parent = entityManager && branch.getParent(entityManager)
    return parent?.isNode() ? parent : null
  }
  const placed = listPlaced(controller).flatMap((branch) => {
    const parent = getParent(branch)
    return parent ? [{ branch, place: branch.getPosition(), wasOnRight: isOnRight(parent) }] : []
  })
  return () => {
    const turned = new Set<PaperItemModel>()
    for (const { branch, place, wasOnRight } of placed) {
      const parent = getParent(branch)
      if (!parent || !isEqual(branch.getPosition(), place)) continue
      if (turned.has(parent) || isOnRight(parent) !== wasOnRight) turned.add(branch)
    }
    turn(controller, [...turned])
  }
}

/** Like `watchSides`, for a single branch that somebody has moved. */
export function watchSide(controller: Controller, entity: BaseModel): () => void {
  const turnAlong = watchSides(controller)
  const branch = controller.entityManager?.getCollection('PAPER_ITEM').get(entity.id)
  const wasOnRight = branch?.getPosition() && isOnRight(branch)
  return () => {
    if (branch?.isNode() && wasOnRight === !isOnRight(branch)) awaitPlaces(controller, branch)
    turnAlong()
  }
}

/** What hangs on the branch is left behind, unless a place for it has just come or comes soon. */
function awaitPlaces(controller: Controller, branch: PaperItemModel): void {
  const { entityManager, session } = controller
  const { leftBehind } = session
  if (!entityManager) return
  const isFirst = leftBehind.size === 0
  for (const each of branch.getDescendantModels(entityManager)) {
    const place = each.getPosition()
    // The branch is back before anything has followed it.
    if (leftBehind.has(each.id) && isEqual(leftBehind.get(each.id), place)) {
      leftBehind.delete(each.id)
    } else if (place && !wasJustPlaced(entityManager, each.id, PATIENCE)) {
      leftBehind.set(each.id, place)
    }
  }
  if (isFirst && leftBehind.size > 0) {
    runLater(controller, () => turnLeftBehind(controller), PATIENCE)
  }
}

function turnLeftBehind(controller: Controller): void {
  const { entityManager, session, isOnline } = controller
  const places = new Map(session.leftBehind)
  session.leftBehind.clear()
  // Others see to it now, and may have moved these branches again before this could be sent.
  if (!entityManager || !isOnline) return
  const mayMove = (branch: PaperItemModel) =>
    Permissions.hasPermission(
      'paper/paperItem/update',
      branch.getPaper(entityManager)?.get('permissions'),
    )
  const branches = [...places].flatMap(([id, place]) => {
    const branch = entityManager.getCollection('PAPER_ITEM').get(id)
    return branch && isEqual(branch.getPosition(), place) && mayMove(branch) ? [branch] : []
  })
  turn(controller, branches)
}

function turn({ entityManager }: Controller, branches: readonly PaperItemModel[]): void {
  if (!entityManager) return
  for (const paperId of new Set(branches.map((branch) => branch.getPaperId()))) {
    const ofMap = branches.filter((branch) => branch.getPaperId() === paperId)
    turnBranches(ofMap, entityManager)
    entityManager.getCollection('PAPER').get(paperId)?.trigger('paper:layout')
  }
}
