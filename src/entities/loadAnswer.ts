import { Store } from '../basics/disk/store'
import type { EntityManager } from './EntityManager'

/** Takes what the service has answered into the store, and marks the databases until it is on disk. */
export function loadAnswer(entityManager: EntityManager, data: unknown): void {
  entityManager.loadEntities({ data, persistToDbCallback: Store.beginDbUpdate() })
}
