import { Store } from '../../basics/disk/store'
import { isEqual } from '../../basics/isEqual'
import type { BaseModel, EntityAttributes } from '../../entities/BaseModel'
import type { EntityType } from '../../entities/EntityTypes'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { getAttributeName, type Patch } from '../../entities/patchEngine'
import { withPendingChanges } from '../../entities/pendingChanges'
import { hasRoute } from '../../entities/retrieving'
import { log } from '../../log'
import { listPatches } from '../../sync/messages'
import type { Controller } from './Controller'
import { fetchRecord, type RecordAnswer } from './missing/fetchRecord'
import { inSession, retryLater, runLater } from './session'

/*
 * What a copy shows is the server's state with the user's pending changes on top: those that the
 * server hasn't put in order yet. When somebody else changes the same attribute meanwhile, the
 * pending change is applied again after theirs, as the server will do. That comes out right but for
 * rare cases (two clients adding the same element, say), so such an entity counts as unsettled and
 * is fetched once more when nothing of it is pending any longer.
 */

/**
 * The type of each unsettled entity is stored behind this and its id, so that it outlives a restart. Thousands
 * may come to be unsettled one by one: a list of them would be written anew each time.
 */
const UNSETTLED = 'unsettled:'

const RETRY_DELAY = 30_000

/** The user's pending patches of attributes that these patches touch too, to be applied after them. */
export function getContestedPatches(
  controller: Controller,
  entity: BaseModel,
  patches: Patch[],
): Patch[] {
  const pending = controller.outboundMessageManager?.getPendingUpdates(entity.id) ?? []
  if (pending.length === 0) return []
  const touched = new Set(patches.map(getAttributeName))
  const contested = pending
    .flatMap(listPatches)
    .filter((patch) => touched.has(getAttributeName(patch)))
  if (contested.length > 0) markUnsettled(controller, entity)
  return contested
}

export function markUnsettled({ entityManager }: Controller, { id, entityType }: BaseModel): void {
  if (!entityManager || !entityType || !hasRoute(entityType) || isUnsettled(id)) return
  Store.set(UNSETTLED + id, entityType)
}

export const isUnsettled = (id: string): boolean => Store.read(UNSETTLED + id) !== null

/** Fetches, one after another, the unsettled entities that no pending change concerns. */
export function settleEntities(controller: Controller): void {
  const fetchNext = () => {
    if (controller.session.isSettling) return
    for (const key of Store.findKeys(UNSETTLED)) {
      const id = key.slice(UNSETTLED.length)
      const type = Store.read<EntityType>(key)
      if (!type || isAwaited(controller, id, type)) continue
      fetchUnsettled(controller, id, type)
      return
    }
  }
  queueMicrotask(inSession(controller, fetchNext))
}

export const isPending = (controller: Controller, id: string): boolean =>
  (controller.outboundMessageManager?.getPendingUpdates(id) ?? []).length > 0

/**
 * Whether the server's answer would lack something of the user's that is on its way. A category also
 * gets what changes in those around it, a task moves with those that it depends on, and what is new
 * would count as gone.
 */
function isAwaited(controller: Controller, id: string, type: EntityType): boolean {
  if (controller.outboundMessageManager?.isNew(id)) return true
  return [id, ...getLeadingIds(controller, id, type)].some((each) => isPending(controller, each))
}

function getLeadingIds({ entityManager }: Controller, id: string, type: EntityType): string[] {
  if (type === 'GROUP') {
    const categories = entityManager?.getCollection('GROUP')
    const category = categories?.get(id)
    return (category && categories?.getParentIds(category)) ?? []
  }
  const task = type === 'TASK' ? entityManager?.getCollection('TASK').get(id) : undefined
  const dependencies = entityManager?.getCollection('DEPENDENCY')
  return (task && dependencies?.getTaskIds(task.get('projectId'))) ?? []
}

function fetchUnsettled(controller: Controller, id: string, type: EntityType): void {
  const { session } = controller
  session.isSettling = true
  const reloads = controller.entityManager?.reloads
  const getHeld = () => controller.entityManager?.getCollection(type)?.get(id)
  const askedAt = getHeld()?.getVersion()
  const onAnswer = (answer: RecordAnswer) => {
    session.isSettling = false
    if (reloads !== controller.entityManager?.reloads) {
      settleEntities(controller)
      return
    }
    if (answer.isUnanswered) {
      runLater(controller, () => settleEntities(controller), RETRY_DELAY)
      return
    }
    const entity = getHeld()
    // What was gone may have been brought back since. The service may not know of it yet.
    const isChanged = isPending(controller, id) || entity?.getVersion() !== askedAt
    const isBack = answer.isGone && isChanged
    const isSettled = !entity || (!isBack && takeFetched(controller, entity, answer))
    Store.forget([UNSETTLED + id])
    // Last in turn, so that it bars the way to no other.
    if (entity && !isSettled) markUnsettled(controller, entity)
    if (isSettled) session.outdatedAnswers = 0
    // What the user has changed during the fetch is skipped until the server has taken that.
    const isSkipped = isAwaited(controller, id, type)
    if (isSettled || isSkipped) settleEntities(controller)
    else pause(controller)
  }
  fetchRecord(controller, { type, id }, onAnswer)
}

/** A service that lags behind its own messages may do so for a while. */
function pause(controller: Controller): void {
  const { session } = controller
  session.isSettling = true
  const goOn = () => {
    session.isSettling = false
    settleEntities(controller)
  }
  retryLater(controller, goOn, session.outdatedAnswers)
  session.outdatedAnswers += 1
}

/** Gives false when the entity moved on during the fetch, which then has to be repeated. */
function takeFetched(
  controller: Controller,
  entity: BaseModel,
  { record, isGone }: RecordAnswer,
): boolean {
  const { id, entityType } = entity
  const { entityManager } = controller
  if (!entityManager || !entityType) return true
  if (isGone) {
    const patches = new PatchBuilder<EntityAttributes>().update('deleted', true).getPatches()
    entityManager.updateEntity({ entity, patches, sendToServer: false })
    return true
  }
  if (!record) return true
  const attributes = withPendingChanges(entityManager, record)
  if (isAwaited(controller, id, entityType)) return false
  if (attributes.version < entity.getVersion()) return false
  const patches: Patch[] = Object.entries(attributes)
    .filter(([name, value]) => !isEqual(entity.get(name), value))
    .map(([name, value]) => ({ op: 'UPDATE', path: `/${name}`, value }))
  log('CTRL: settled', entityType, id, patches.length)
  if (patches.length === 0) return true
  controller.isCorrecting = true
  try {
    entityManager.updateEntity({ entity, patches, sendToServer: false })
  } finally {
    controller.isCorrecting = false
  }
  return true
}
