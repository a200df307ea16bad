import type { Api } from '../../../api/Api'

/** Phones let five calls to one host go at once: some stay free for what the user does. */
const MOST_AT_ONCE = 3

/**
 * Asks the service for the statistics of the boards in a list, until the list is left. It counts them when
 * it is asked; nothing of its answers is shown here yet. Returns what ends it.
 */
export function requestProjectStats(
  api: Pick<Api, 'getProjectStats'>,
  projectIds: readonly string[],
): () => void {
  const left = [...projectIds]
  const askNext = () => {
    const projectId = left.shift()
    if (projectId !== undefined) api.getProjectStats(projectId, askNext)
  }
  for (let running = 0; running < MOST_AT_ONCE; running += 1) askNext()
  return () => {
    left.length = 0
  }
}
