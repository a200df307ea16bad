import type { Done, RequestHandle } from '../api/types'
import type { EntityManager } from './EntityManager'

/**
 * Asks the service, and once more when all data have been replaced meanwhile: an answer from before could
 * bring back what is deleted.
 */
export function askForEntities(
  em: EntityManager,
  ask: (done: Done) => RequestHandle,
  done: Done,
): RequestHandle {
  let handle: RequestHandle | undefined
  const start = () => {
    const { reloads } = em
    handle = ask((response) => {
      if (response.status === 200 && reloads !== em.reloads) start()
      else done(response)
    })
  }
  start()
  return { abort: () => handle?.abort() }
}
