import type { RequestHandle } from '../../../api/types'
import type { EntityManager } from '../../../entities/EntityManager'

/** Nobody has looked for the task: the line is gone, calls come too fast, or a gateway has answered. */
const UNANSWERED: readonly number[] = [0, 408, 429, 502, 503, 504]

/**
 * Fetches the tasks that the device lacks, one after another. Gives those that are gone; a task that the
 * user may not see is still there. Gives null when the service can't be reached.
 */
export function fetchTasks(
  entityManager: EntityManager,
  taskIds: readonly string[],
  done: (missing: ReadonlySet<string> | null) => void,
): RequestHandle {
  const missing = new Set<string>()
  let isOver = false
  let request: RequestHandle | undefined
  const fetch = (at: number): void => {
    const id = taskIds[at]
    if (isOver) return
    if (id === undefined) {
      done(missing)
      return
    }
    request = entityManager.retrieveEntity({
      type: 'TASK',
      id,
      skipDefaultErrorHandling: true,
      success: () => fetch(at + 1),
      error: ({ status }) => {
        if (isOver) return
        if (UNANSWERED.includes(status)) {
          done(null)
          return
        }
        if (status !== 403) missing.add(id)
        fetch(at + 1)
      },
    })
  }
  fetch(0)
  return {
    abort() {
      isOver = true
      request?.abort()
    },
  }
}
