import type { TaskModel } from '../../models/tasks/TaskModel'
import { type CategoryStyleOf, getCategoryStyle } from '../../models/tasks/taskCategory'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { useForceRender } from '../base/useForceRender'
import { useTaskDates } from '../base/useTaskDates'
import { getTaskRowInputs, type TaskRowInputs } from './taskRowInputs'

/** What a row or a card shows of a task. It draws the view again whenever that has changed. */
export function useTaskRowInputs(task: TaskModel, styleOf?: CategoryStyleOf): TaskRowInputs {
  const entityManager = useEntityManager()
  useForceRender(task)
  useTaskDates(task)
  useEntityValue(entityManager.getCollection('GROUP'), 'add change remove', () =>
    getCategoryStyle(task, entityManager, styleOf),
  )
  return getTaskRowInputs(task, entityManager, styleOf)
}
