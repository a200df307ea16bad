import { useCallback, useEffect, useState } from 'react'
import type { Done } from '../../api/types'
import { loadList } from '../../entities/loadList'
import type { ScheduleAttribute } from '../../models/tasks/orderedTasks'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useAttempt } from '../../ui/kit/useAttempt'

const whose = (userId: string) => {
  if (userId === 'anybody') return { assignedAnybody: true }
  return userId === 'nobody' ? { assignedNobody: true } : { userId }
}

/**
 * Asks the service for the dated tasks of somebody, at first and whenever another person or date is
 * chosen. What the device holds is shown meanwhile, and stays when no answer comes.
 */
export function useScheduledTasks(userId: string, taskAttribute: ScheduleAttribute) {
  const entityManager = useEntityManager()
  const [run, setRun] = useState(0)
  const [loaded, setLoaded] = useState(-1)
  const [attempt, onError] = useAttempt()
  const load = useCallback(() => setRun((last) => last + 1), [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks once more
  useEffect(() => {
    let isNewest = true
    const query = { includeTasksWithoutProjects: true, taskAttribute, ...whose(userId) }
    setLoaded(-1)
    const ask = (done: Done) => entityManager.getAPI().getScheduledTasks(query, done)
    const name = `scheduled ${userId} ${taskAttribute}`
    void loadList(entityManager, { name, ask, isAnew: run > 0 }).then((isLoaded) => {
      if (!isNewest) return
      if (!isLoaded) onError()
      setLoaded(run)
    })
    return () => {
      isNewest = false
    }
  }, [entityManager, userId, taskAttribute, run, attempt])
  return { isLoading: loaded !== run, load }
}
