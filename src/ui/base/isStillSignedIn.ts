import { appInstance } from '../../app/appInstance'
import type { EntityManager } from '../../entities/EntityManager'

/** Asked before a change that was waiting: somebody may have signed out since, or be another user. */
export const isStillSignedIn = (entityManager: EntityManager | null): boolean =>
  entityManager !== null &&
  entityManager === appInstance.controller?.entityManager &&
  entityManager.service.isAuthenticated()
