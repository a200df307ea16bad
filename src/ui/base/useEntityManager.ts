import { appInstance } from '../../app/appInstance'
import type { EntityManager } from '../../entities/EntityManager'

export { EntityTypes } from '../../entities/EntityTypes'

/** The running app's entity store, for views that are shown once somebody is signed in. */
export function useEntityManager(): EntityManager {
  return appInstance.controller?.entityManager as EntityManager
}
