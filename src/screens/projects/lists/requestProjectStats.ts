import type { Api } from '../../../api/Api'
import type { ProjectModel } from '../../../models/boards/ProjectModel'

/** Phones let five calls to one host go at once: some stay free for what the user does. */
const MOST_AT_ONCE = 3

/** Since the start: hundreds of calls at each look at the list would keep a phone busy for seconds. */
const asked = new WeakSet<ProjectModel>()

/**
 * Asks the service once for the statistics of each board in a list, until the list is left. It counts them
 * when it is asked; nothing of its answers is shown here yet. Returns what ends it.
 */
export function requestProjectStats(
  api: Pick<Api, 'getProjectStats'>,
  projects: readonly ProjectModel[],
): () => void {
  const left = projects.filter((project) => !asked.has(project))
  const askNext = () => {
    const project = left.shift()
    if (!project) return
    asked.add(project)
    api.getProjectStats(project.id, askNext)
  }
  for (let running = 0; running < MOST_AT_ONCE; running += 1) askNext()
  return () => {
    left.length = 0
  }
}
