import { useEffect, useRef, useState } from 'react'
import type { Done } from '../../../api/types'
import { loadList } from '../../../entities/loadList'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useAttempt } from '../../../ui/kit/useAttempt'

const whose = (userId: string) => {
  if (userId === 'anybody') return { assignedAnybody: true }
  return userId === 'nobody' ? { assignedNobody: true } : { assignedUserId: userId }
}

/**
 * Asks the service for all tasks of somebody, at first and whenever another person is chosen. What the
 * device holds is shown meanwhile, and stays when no answer comes. Gives whether the answer is still to come.
 */
export function useTasksOfUser(userId: string, isOn: boolean): boolean {
  const entityManager = useEntityManager()
  const [loaded, setLoaded] = useState<string | null>(null)
  const [attempt, onError] = useAttempt()
  const hasAsked = useRef(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks once more
  useEffect(() => {
    if (!isOn) return
    let isNewest = true
    const query = { includeTasksWithoutProjects: true, ...whose(userId) }
    setLoaded(null)
    const ask = (done: Done) => entityManager.getAPI().getAllTasks(query, done)
    const request = { name: `of ${userId}`, ask, isAnew: hasAsked.current }
    hasAsked.current = true
    void loadList(entityManager, request).then((isLoaded) => {
      if (!isNewest) return
      if (!isLoaded) onError()
      setLoaded(userId)
    })
    return () => {
      isNewest = false
    }
  }, [entityManager, userId, isOn, attempt])
  return isOn && loaded !== userId
}
