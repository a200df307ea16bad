import { useEffect, useState } from 'react'
import type { Done } from '../../../api/types'
import { askForEntities } from '../../../entities/askForEntities'
import { loadAnswer } from '../../../entities/loadAnswer'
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks once more
  useEffect(() => {
    if (!isOn) return
    let isNewest = true
    const query = { includeTasksWithoutProjects: true, ...whose(userId) }
    setLoaded(null)
    const ask = (done: Done) => entityManager.getAPI().getAllTasks(query, done)
    askForEntities(entityManager, ask, ({ status, body }) => {
      // Whoever has left the screen still has use for the tasks.
      if (status === 200) loadAnswer(entityManager, body)
      else if (isNewest) onError()
      if (isNewest) setLoaded(userId)
    })
    return () => {
      isNewest = false
    }
  }, [entityManager, userId, isOn, attempt])
  return isOn && loaded !== userId
}
