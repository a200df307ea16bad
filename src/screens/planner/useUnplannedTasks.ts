import { useMemo } from 'react'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useTaskList } from '../../ui/base/useTaskList'
import { useListLoad } from '../../ui/lists/useListLoad'
import { placeUnplanned, type UnplannedView } from './unplannedTasks'

/** The tasks to choose from. The service is asked for those that the device lacks. */
export function useUnplannedTasks({ sortBy, projectId, searchTerm }: UnplannedView) {
  const assignedUserId = useEntityManager().user?.id
  const query = { completedTasks: 'NONE', assignedUserId, includeTasksWithoutProjects: true }
  const { isLoading } = useListLoad({
    name: 'unplanned',
    ask: (api, done) => api.getAllTasks(query, done),
  })
  const choice = useMemo(
    () => placeUnplanned({ sortBy, projectId, searchTerm }),
    [sortBy, projectId, searchTerm],
  )
  return { tasks: useTaskList(choice), isLoading }
}
