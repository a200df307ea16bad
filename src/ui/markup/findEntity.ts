import type { ApiResponse } from '../../api/types'
import { EventBus } from '../../basics/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import type { ModelOf } from '../../models/collections'

/** Takes the entity, or what the service said instead. */
type Take<Model> = (model: Model | null, refusal?: ApiResponse) => void

type TakeAny = Take<ModelOf<EntityType>>

type Failure = { at: number; refusal?: ApiResponse }

/** Who waits for an entity, or when and why it couldn't be had. */
type Request = TakeAny[] | Failure

let requests = new WeakMap<EntityManager, Map<string, Request>>()

// What failed for want of a network may be there now.
EventBus.on('app:network', (state) => {
  if (state === 'online') requests = new WeakMap()
})

/** After a failure, so long nobody asks the service again, in milliseconds. */
const REST = 60_000

function getRequests(entityManager: EntityManager): Map<string, Request> {
  const held = requests.get(entityManager) ?? new Map<string, Request>()
  requests.set(entityManager, held)
  return held
}

/**
 * Gives an entity that a text names, at once when it is held. The entries of a long history name the
 * same few over and over, also what is gone: each is asked for once. With `force` a held one is
 * fetched too, for what comes with it.
 */
export function findEntity<Type extends EntityType>(
  type: Type,
  id: string,
  take: Take<ModelOf<Type>>,
  entityManager: EntityManager,
  force = false,
): void {
  const open = getRequests(entityManager)
  const key = `${type}-${id}`
  const request = open.get(key)
  const isHeld = entityManager.getCollection(type).get(id) !== undefined
  if (Array.isArray(request)) {
    request.push(take as TakeAny)
    return
  }
  if (!isHeld && request && Date.now() - request.at < REST) {
    take(null, request.refusal)
    return
  }
  const waiting = [take as TakeAny]
  const finish = (model: ModelOf<Type> | null, refusal?: ApiResponse) => {
    if (model) open.delete(key)
    else open.set(key, { at: Date.now(), refusal })
    for (const each of waiting) each(model, refusal)
  }
  open.set(key, waiting)
  entityManager.retrieveEntity({
    type,
    id,
    force,
    success: (model) => finish(model),
    error: (refusal) => finish(null, refusal),
    // Ids stand in texts that other people wrote: a refused one must not start a new load.
    skipDefaultErrorHandling: true,
  })
}
