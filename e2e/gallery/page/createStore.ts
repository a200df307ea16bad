import { appInstance } from '../../../src/app/appInstance'
import { EntityManager } from '../../../src/entities/EntityManager'
import type { EntityType } from '../../../src/entities/EntityTypes'
import { addCollections } from '../../../src/models/collections'

/** Attributes by entity type and id. The user is the one with the id "me". */
type Entities = Partial<Record<EntityType, Record<string, object>>>

/** What widgets find when somebody is signed in, without a server. */
export function createStore(entities: Entities): EntityManager {
  const store = new EntityManager({ service: null as never, outboundMessageManager: null as never })
  addCollections(store)
  for (const [type, records] of Object.entries(entities)) {
    const collection = store.getCollection(type as EntityType)
    for (const [_id, attributes] of Object.entries(records)) {
      collection.add(collection.build({ _id, ...attributes }))
    }
  }
  store.user = store.getCollection('USER').get('me') ?? null
  return store
}

/** Makes it the store that views take from the running app. */
export function signIn(store: EntityManager): void {
  appInstance.controller = { entityManager: store } as never
}
