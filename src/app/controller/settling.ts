import type { ApiResponse } from '../../api/types'
import type { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import type { Patch } from '../../entities/patchEngine'
import { addsHeldElement } from '../../entities/pendingChanges'
import type { QueuedMessage } from '../../sync/messages'
import { isEqual } from '../isEqual'
import { log } from '../log'
import { Store } from '../store'
import type { Controller } from './Controller'

/*
 * What a copy shows is the server's state with the user's pending changes on top: those that the
 * server hasn't put in order yet. When somebody else changes the same attribute meanwhile, the
 * pending change is applied again after theirs, as the server will do. That comes out right but for
 * rare cases (two clients adding the same element, say), so such an entity counts as unsettled and
 * is fetched once more when nothing of it is pending any longer.
 */

const STORE_KEY = 'unsettledEntities'
const RETRY_DELAY = 30_000

/** The entity was deleted, or the user may no longer see it. */
const GONE = [403, 404]

type Unsettled = Record<string, EntityType>

type State = { entities: Unsettled; isFetching: boolean; isRestored: boolean }

const states = new WeakMap<EntityManager, State>()

function getState(entityManager: EntityManager): State {
  let state = states.get(entityManager)
  if (!state) {
    state = { entities: {}, isFetching: false, isRestored: false }
    states.set(entityManager, state)
  }
  return state
}

const getAttribute = ({ path }: Patch) => path.split('/')[1]

/** The user's pending patches of attributes that these patches touch too, to be applied after them. */
export function getContestedPatches(
  controller: Controller,
  entity: BaseModel,
  patches: Patch[],
): Patch[] {
  const pending = controller.outboundMessageManager?.getPendingUpdates(entity.id) ?? []
  if (pending.length === 0) return []
  const touched = new Set(patches.map(getAttribute))
  const contested = pending
    .flatMap((message) => message.data.patches as Patch[])
    .filter((patch) => touched.has(getAttribute(patch)))
  if (contested.length > 0) markUnsettled(controller, entity)
  return withoutHeldElements(entity, contested)
}

/** Leaves out what would add an element that the entity's list holds already. */
export const withoutHeldElements = (entity: BaseModel, patches: Patch[]): Patch[] =>
  patches.filter((patch) => !addsHeldElement(entity.attributes, patch))

export function markUnsettled(controller: Controller, entity: BaseModel): void {
  const { entityManager } = controller
  const type = entity.getEntityType()
  if (!entityManager || !type) return
  const state = getState(entityManager)
  if (state.entities[entity.id]) return
  state.entities[entity.id] = type
  store(state)
}

const store = ({ entities }: State) => Store.set(STORE_KEY, { ...entities })

const getCreatedId = ({ data }: QueuedMessage) =>
  (data.attributes as { _id?: string } | undefined)?._id

/**
 * After the server's word on a message: its entity may have become quiet. A change that hasn't come
 * back among those of all was sent twice, and nobody knows what came after its first arrival.
 */
export function settleAcknowledged(
  controller: Controller,
  message: QueuedMessage,
  isPending: boolean,
): void {
  const { entityManager } = controller
  const { type, id = getCreatedId(message) } = message.data as { type: EntityType; id?: string }
  if (!entityManager || !id) return
  const entity = entityManager.getCollection(type)?.get(id)
  if (isPending && entity) markUnsettled(controller, entity)
  if (getState(entityManager).entities[id]) settleEntities(controller)
}

/** Fetches, one after another, the unsettled entities that have no pending change. */
export function settleEntities(controller: Controller): void {
  const { entityManager } = controller
  if (!entityManager) return
  const state = getState(entityManager)
  if (state.isRestored) {
    fetchNext(controller, entityManager, state)
    return
  }
  state.isRestored = true
  Store.get(STORE_KEY, (stored) => {
    Object.assign(state.entities, stored as Unsettled | null)
    fetchNext(controller, entityManager, state)
  })
}

function fetchNext(controller: Controller, entityManager: EntityManager, state: State): void {
  if (state.isFetching || controller.entityManager !== entityManager) return
  const next = Object.entries(state.entities).find(([id]) => !isPending(controller, id))
  if (!next) return
  const [entityId, entityType] = next
  state.isFetching = true
  const options = { entityType, entityId, skipDefaultErrorHandling: true }
  controller.service.api().getEntity(options, (response) => {
    state.isFetching = false
    if (controller.entityManager !== entityManager) return
    if (response.status === 0) {
      controller.runLater(() => settleEntities(controller), RETRY_DELAY)
      return
    }
    if (takeFetched(controller, entityManager, { entityType, entityId, response })) {
      delete state.entities[entityId]
      store(state)
    }
    fetchNext(controller, entityManager, state)
  })
}

const isPending = (controller: Controller, id: string): boolean =>
  (controller.outboundMessageManager?.getPendingUpdates(id) ?? []).length > 0

type Fetched = { entityType: EntityType; entityId: string; response: ApiResponse }

/** Gives false when the entity moved on during the fetch, which then has to be repeated. */
function takeFetched(
  controller: Controller,
  entityManager: EntityManager,
  { entityType, entityId, response }: Fetched,
): boolean {
  const entity = entityManager.getCollection(entityType)?.get(entityId)
  if (!entity) return true
  const attributes = entityManager.findInPayload(response.body, entityType, entityId)
  if (GONE.includes(response.status)) {
    const patches: Patch[] = [{ op: 'UPDATE', path: '/deleted', value: true }]
    entityManager.updateEntity({ entity, patches, sendToServer: false })
    return true
  }
  if (response.status !== 200 || !attributes) return true
  if (isPending(controller, entityId) || attributes.version < entity.getVersion()) return false
  const patches: Patch[] = Object.entries(attributes)
    .filter(([name, value]) => !isEqual(entity.get(name), value))
    .map(([name, value]) => ({ op: 'UPDATE', path: `/${name}`, value }))
  log('CTRL: settled', entityType, entityId, patches.length)
  if (patches.length > 0) entityManager.updateEntity({ entity, patches, sendToServer: false })
  return true
}
