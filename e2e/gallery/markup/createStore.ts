import { EntityManager } from '../../../src/entities/EntityManager'
import type { EntityType } from '../../../src/entities/EntityTypes'
import { addCollections } from '../../../src/models/collections'
import { generateDiscussionUuid } from '../../../src/models/DiscussionUuid'

const ENTITIES: Partial<Record<EntityType, Record<string, object>>> = {
  USER: { me: { fullname: 'Mia Berg' }, ann: { fullname: 'Ann Lee' }, bo: { fullname: 'Bo Chen' } },
  PROJECT: { board: { name: 'Website relaunch' } },
  TASK: { task: { name: 'Choose the colours of the new start page' } },
  PAPER: { map: { name: 'Ideas for summer' } },
  DISCUSSION: { [generateDiscussionUuid(['me', 'ann'])]: { type: 'ONE_TO_ONE' } },
}

/** What a signed-in user holds, without a server. */
export function createStore(): EntityManager {
  const store = new EntityManager({ service: null as never, outboundMessageManager: null as never })
  addCollections(store)
  for (const [type, entities] of Object.entries(ENTITIES)) {
    const collection = store.getCollection(type as EntityType)
    for (const [_id, attributes] of Object.entries(entities)) {
      collection.add(collection.build({ _id, ...attributes }))
    }
  }
  store.user = store.getCollection('USER').get('me') ?? null
  return store
}
