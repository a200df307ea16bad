import type { ScheduleAttribute } from '../../models/tasks/orderedTasks'
import type { Load } from '../../ui/kit/useLoad'
import { useListLoad } from '../../ui/lists/useListLoad'

const whose = (userId: string) => {
  if (userId === 'anybody') return { assignedAnybody: true }
  return userId === 'nobody' ? { assignedNobody: true } : { userId }
}

/** Asks the service for the tasks of somebody that have such a date. */
export function useScheduledTasks(userId: string, taskAttribute: ScheduleAttribute): Load {
  const query = { includeTasksWithoutProjects: true, taskAttribute, ...whose(userId) }
  return useListLoad({
    name: `scheduled ${userId} ${taskAttribute}`,
    ask: (api, done) => api.getScheduledTasks(query, done),
  })
}
