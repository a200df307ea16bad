import type { EntityManager } from '../../entities/EntityManager'
import { useEntityManager } from './useEntityManager'

/** Also for views that may be shown before anybody has signed in. */
export const useUserId = (): string | undefined =>
  (useEntityManager() as EntityManager | undefined)?.user?.id
