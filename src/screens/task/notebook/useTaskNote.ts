import { useCallback } from 'react'
import type { EntityManager } from '../../../entities/EntityManager'
import { UserTaskDataModel } from '../../../models/tasks/UserTaskDataModel'
import { useEntityListener } from '../../../ui/base/useEntityListener'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'

/** The note that the user has made of a task, as the service knows it. */
export const findTaskNote = (taskId: string, entityManager: EntityManager) =>
  entityManager
    .getCollection('USER_TASK_DATA')
    .filterByTaskId(taskId)
    .filterByService(UserTaskDataModel.Services.EVERNOTE)
    .models[0]?.get('data')

/** Whether there is such a note. `onNews` hears of all that outside services say about the task. */
export function useHasTaskNote(taskId: string, onNews: () => void): boolean {
  const entityManager = useEntityManager()
  const entries = entityManager.getCollection('USER_TASK_DATA')
  const onChange = useCallback(
    (entry: UserTaskDataModel) => {
      if (entry.get('taskId') === taskId) onNews()
    },
    [taskId, onNews],
  )
  useEntityListener(entries, 'add remove change', onChange)
  return useEntityValue(
    entries,
    'add remove change',
    () => !!findTaskNote(taskId, entityManager)?.noteLink,
  )
}
