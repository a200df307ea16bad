import type { TaskModel } from '../../models/tasks/TaskModel'
import type { TaskAttributes } from '../../models/tasks/taskAttributes'
import { useEntityValue } from './useEntityValue'

/** One attribute of a task. Nothing else that changes about the task draws the view again. */
export function useTaskValue<Name extends keyof TaskAttributes>(
  task: TaskModel,
  name: Name,
): TaskAttributes[Name] {
  return useEntityValue(task, `change:${name}`, () => task.get(name))
}
