import { appInstance } from '../../app/appInstance'
import type { EntityManager } from '../../entities/EntityManager'

/** Asked before a change that was waiting, or at an answer that may come late: somebody may have signed out since, or be another user. */
export function isStillSignedIn(entityManager: EntityManager | null): boolean {
  const { controller } = appInstance
  if (!entityManager || entityManager !== controller?.entityManager) return false
  // A sign-out begins by storing what still waits for that.
  const hasLeft = controller.runningLogout && !controller.syncSetup
  return !hasLeft && entityManager.service.isAuthenticated()
}
