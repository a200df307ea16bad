import { useEffect, useMemo, useState } from 'react'
import type { Done } from '../../api/types'
import { loadList } from '../../entities/loadList'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useTaskList } from '../../ui/base/useTaskList'
import { useAttempt } from '../../ui/kit/useAttempt'
import { placeUnplanned, type UnplannedView } from './unplannedTasks'

/** The tasks to choose from. The service is asked for those that the device lacks. */
export function useUnplannedTasks({ sortBy, projectId, searchTerm }: UnplannedView) {
  const entityManager = useEntityManager()
  const [isLoading, setIsLoading] = useState(true)
  const [attempt, onError] = useAttempt()
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks once more
  useEffect(() => {
    let isOpen = true
    setIsLoading(true)
    const assignedUserId = entityManager.user?.id
    const query = { completedTasks: 'NONE', assignedUserId, includeTasksWithoutProjects: true }
    const ask = (done: Done) => entityManager.getAPI().getAllTasks(query, done)
    void loadList(entityManager, { name: 'unplanned', ask }).then((isLoaded) => {
      if (!isOpen) return
      if (!isLoaded) onError()
      setIsLoading(false)
    })
    return () => {
      isOpen = false
    }
  }, [entityManager, attempt])
  const choice = useMemo(
    () => placeUnplanned({ sortBy, projectId, searchTerm }),
    [sortBy, projectId, searchTerm],
  )
  return { tasks: useTaskList(choice), isLoading }
}
