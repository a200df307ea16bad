import { useListLoad } from '../../../ui/lists/useListLoad'

const whose = (userId: string) => {
  if (userId === 'anybody') return { assignedAnybody: true }
  return userId === 'nobody' ? { assignedNobody: true } : { assignedUserId: userId }
}

/** Asks the service for all tasks of somebody. Gives whether the answer is still to come. */
export function useTasksOfUser(userId: string, isNeeded: boolean): boolean {
  const query = { includeTasksWithoutProjects: true, ...whose(userId) }
  const { isLoading } = useListLoad({
    name: `of ${userId}`,
    ask: (api, done) => api.getAllTasks(query, done),
    isNeeded,
  })
  return isLoading
}
