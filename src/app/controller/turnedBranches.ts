import type { BaseModel } from '../../entities/BaseModel'
import { wasJustPlaced } from '../../entities/branchLayouts'
import { Permissions } from '../../entities/Permissions'
import type { Patch } from '../../entities/patchEngine'
import { turnBranches } from '../../models/maps/branchPositions'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { QueuedMessage } from '../../sync/messages'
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

/** The branches that the user has just put somewhere: others may not know of it yet. */
function listPlaced({ entityManager, outboundMessageManager: queue }: Controller): Set<string> {
  const isPlacing = ({ type, data }: QueuedMessage) =>
    type !== 'UPDATE_ENTITY' || (data.patches as Patch[]).some(({ path }) => path === '/relative')
  const isOwn = (message: QueuedMessage) =>
    message.userId === entityManager?.user?.id && queue?.isPending(message) === true
  const messages = queue?.messageQueue.filter((each) => isOwn(each) && isPlacing(each)) ?? []
  return new Set(messages.flatMap(getEntityIds))
}

/**
 * To be called before others' changes of mind maps are taken in. Gives what is to be called afterwards: what the
 * user has just hung on a branch then goes along to its other side, and so does what others hang on a branch that
 * the user has just moved. Nobody else knows of both yet. A branch that somebody has moved by itself stays there.
 */
export function watchSides(controller: Controller, movedId?: string): () => void {
  const { entityManager } = controller
  const placed = listPlaced(controller)
  const items = entityManager?.getCollection('PAPER_ITEM')
  const paperIds = new Set(items?.filterByIds([...placed]).map((item) => item.getPaperId()))
  if (!entityManager || !items || paperIds.size === 0) return () => {}
  const turned = new Set<PaperItemModel>()
  /** Each branch that hangs on another one comes after that. */
  const listHanging = () =>
    [...paperIds]
      .flatMap((id) => items.filterByPaperIdAndType(id, 'mainidea').models)
      .flatMap((idea) => idea.getDescendantModels(entityManager))
      .flatMap((branch) => {
        const parent = branch.getParent(entityManager)
        return parent?.isNode() ? [{ branch, parent }] : []
      })
  const isTurnedBack = ({ branch, parent }: { branch: PaperItemModel; parent: PaperItemModel }) =>
    isOnRight(branch) !== (isOnRight(parent) !== turned.has(parent))
  const turnedBack = new Set(
    listHanging().flatMap((each) => (isTurnedBack(each) ? each.branch.id : [])),
  )
  return () => {
    for (const each of listHanging()) {
      const { branch, parent } = each
      const isOwn = placed.has(branch.id) || placed.has(parent.id) || turned.has(parent)
      if (!isOwn || branch.id === movedId) continue
      if (isTurnedBack(each) !== turnedBack.has(branch.id)) turned.add(branch)
    }
    turn(controller, [...turned])
  }
}

interface Move {
  clientId: string
  /** On another branch, which may stand on another side than where the client has seen it. */
  isHung: boolean
}

/** Like `watchSides`, for a single branch that the client has moved. */
export function watchSide(
  controller: Controller,
  entity: BaseModel,
  { clientId, isHung }: Move,
): () => void {
  const turnAlong = watchSides(controller, isHung ? undefined : entity.id)
  const branch = controller.entityManager?.getCollection('PAPER_ITEM').get(entity.id)
  const wasOnRight = branch?.getPosition() && isOnRight(branch)
  return () => {
    if (branch?.isNode() && wasOnRight === !isOnRight(branch)) {
      awaitPlaces(controller, branch, clientId)
    }
    turnAlong()
  }
}

/** What hangs on the branch is left behind, unless its mover has just sent a place for it or does so soon. */
function awaitPlaces(controller: Controller, branch: PaperItemModel, clientId: string): void {
  const { entityManager, session } = controller
  const { leftBehind } = session
  if (!entityManager) return
  const isFirst = leftBehind.size === 0
  for (const each of branch.getDescendantModels(entityManager)) {
    const place = each.getPosition()
    // The branch is back before anything has followed it.
    if (leftBehind.has(each.id) && isEqual(leftBehind.get(each.id), place)) {
      leftBehind.delete(each.id)
    } else if (place && !wasJustPlaced(entityManager, each.id, { clientId, ms: PATIENCE })) {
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
