import { appInstance } from '../../app/appInstance'
import type { EntityManager } from '../../entities/EntityManager'

/** Asked before a change that was waiting, or at an answer that may come late: somebody may have signed out since, or be another user. */
export const isStillSignedIn = (entityManager: EntityManager | null): boolean =>
  entityManager !== null &&
  entityManager === appInstance.controller?.entityManager &&
  !appInstance.controller.runningLogout &&
  entityManager.service.isAuthenticated()
