import { useEffect, useRef, useState } from 'react'
import type { Done, RequestHandle } from '../../api/types'
import { askForEntities } from '../../entities/askForEntities'
import { loadAnswer } from '../../entities/loadAnswer'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useAttempt } from '../../ui/kit/useAttempt'
import type { Week } from '../../ui/weeks/weeks'

/**
 * Asks the service for what was archived in a week, for each week and after each choice of a person.
 * Whether the answer is still to come, or hasn't come.
 */
export function useArchivedTasks(
  { start, end }: Week,
  choice: number,
  projectId?: string,
): 'loading' | 'failed' | 'loaded' {
  const entityManager = useEntityManager()
  const [gt, lt] = [start.toISOString(), end.toISOString()]
  const [attempt, onError] = useAttempt()
  const wanted = `${gt} ${choice} ${attempt}`
  const [answered, setAnswered] = useState({ wanted: '', isFailure: false })
  /** Whoever leaves the screen still has use for the answer, but not for that of an earlier choice. */
  const last = useRef<RequestHandle>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another choice asks once more
  useEffect(() => {
    let isNewest = true
    const place = projectId ? { projectId } : { includeTasksWithoutProjects: true }
    last.current?.abort()
    const ask = (done: Done) => entityManager.getAPI().getArchivedTasks({ gt, lt, ...place }, done)
    last.current = askForEntities(entityManager, ask, (answer) => {
      if (answer.status === 200) loadAnswer(entityManager, answer.body)
      else if (isNewest) onError()
      if (isNewest) setAnswered({ wanted, isFailure: answer.status !== 200 })
    })
    return () => {
      isNewest = false
    }
  }, [entityManager, gt, lt, projectId, choice, attempt])
  if (answered.wanted !== wanted) return 'loading'
  return answered.isFailure ? 'failed' : 'loaded'
}
