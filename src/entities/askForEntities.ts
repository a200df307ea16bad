import type { Done, RequestHandle } from '../api/types'
import type { EntityManager } from './EntityManager'

/**
 * Asks the service, and once more when all data have been replaced meanwhile: an answer from before could
 * bring back what is deleted.
 */
export function askForEntities(
  entityManager: EntityManager,
  ask: (done: Done) => RequestHandle,
  done: Done,
): RequestHandle {
  let handle: RequestHandle | undefined
  const start = () => {
    const { reloads } = entityManager
    handle = ask((response) => {
      if (response.status === 200 && reloads !== entityManager.reloads) start()
      else done(response)
    })
  }
  start()
  return { abort: () => handle?.abort() }
}
