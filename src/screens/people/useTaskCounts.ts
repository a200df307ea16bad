import { useMemo } from 'react'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useTaskList } from '../../ui/base/useTaskList'
import { countTasks, placeCounted, type TaskCounts } from './taskCounts'

/** What the user and each of the others have given each other to do, always up to date. */
export function useTaskCounts(): TaskCounts {
  const { user } = useEntityManager()
  const counted = useTaskList(placeCounted)
  return useMemo(() => countTasks(counted, user?.id), [counted, user?.id])
}
