import type { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'

/** The entity as the store has it now: nothing once it has gone, another model once it was fetched anew. */
export const findHeld = <Entity extends BaseModel>(
  { entityType, id }: Entity,
  entityManager: EntityManager,
): Entity | undefined =>
  entityManager.getCollection(entityType as EntityType).get(id) as Entity | undefined
