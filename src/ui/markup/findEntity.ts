import { EventBus } from '../../app/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import type { ModelOf } from '../../models/collections'

type Take = (model: ModelOf<EntityType> | null) => void

/** Who waits for an entity, or when it couldn't be had. */
type Request = Take[] | number

let requests = new WeakMap<EntityManager, Map<string, Request>>()

// What failed for want of a network may be there now.
EventBus.on('app:online', () => {
  requests = new WeakMap()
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
 * same few over and over, also what is gone: each is asked for once.
 */
export function findEntity<Type extends EntityType>(
  entityManager: EntityManager,
  type: Type,
  id: string,
  take: (model: ModelOf<Type> | null) => void,
): void {
  const open = getRequests(entityManager)
  const key = `${type}-${id}`
  const request = open.get(key)
  const isHeld = entityManager.getCollection(type).get(id) !== undefined
  if (Array.isArray(request)) {
    request.push(take as Take)
    return
  }
  if (!isHeld && request !== undefined && Date.now() - request < REST) {
    take(null)
    return
  }
  const waiting = [take as Take]
  const finish = (model: ModelOf<Type> | null) => {
    if (model) open.delete(key)
    else open.set(key, Date.now())
    for (const each of waiting) each(model)
  }
  open.set(key, waiting)
  entityManager.retrieveEntity({
    type,
    id,
    success: finish,
    error: () => finish(null),
    // Ids stand in texts that other people wrote: a refused one must not start a new load.
    skipDefaultErrorHandling: true,
  })
}
