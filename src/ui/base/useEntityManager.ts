import { appInstance } from '../../app/appInstance'
import type { EntityManager } from '../../entities/EntityManager'
import { useLoadCount } from './useLoadCount'

export { EntityTypes } from '../../entities/EntityTypes'

/**
 * The running app's entity store, for views that are shown once somebody is signed in. A load of all data
 * draws them again: it may bring another store, and what comes from disk is taken in without an event.
 */
export function useEntityManager(): EntityManager {
  useLoadCount()
  return appInstance.controller?.entityManager as EntityManager
}
