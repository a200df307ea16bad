import type { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { isDeletedByUser } from '../../entities/pendingChanges'
import { forgetLeftTexts, listLeftTexts, offerTextsAt } from '../../models/words/leftTexts'
import { storeWaiting } from '../base/beforeLeaving'

/**
 * What the user has typed on something that others have taken away stands nowhere else: it can be copied.
 * Whoever deletes it themself knows what goes.
 */
export function offerLeftTexts(entity: BaseModel, entityManager: EntityManager): void {
  const userId = entityManager.user?.id
  if (!userId) return
  storeWaiting()
  const places = listLeftTexts(userId, entity.id)
  if (isDeletedByUser(entityManager, entity)) forgetLeftTexts(userId, places)
  else offerTextsAt(userId, places)
}
