import type { EntityManager } from './EntityManager'
import type { EntityType } from './EntityTypes'

/** Another number after any change of entities of these types. */
export const readRevision = (entityManager: EntityManager, types: readonly EntityType[]): number =>
  types.reduce((sum, type) => sum + entityManager.getCollection(type).revision, 0)
