import { memo } from 'react'
import { EventBus } from '../../app/eventBus'
import { isEqual } from '../../app/isEqual'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { getCategoryStyle } from '../../models/tasks/taskCategory'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { useForceRender } from '../base/useForceRender'
import { useTaskDates } from '../base/useTaskDates'
import { TaskListItem, type TaskListItemOptions } from './TaskListItem'
import { type CategoryStyleOf, getTaskRowInputs } from './taskRowInputs'

export interface TaskRowProps extends TaskListItemOptions {
  task: TaskModel
  styleOf?: CategoryStyleOf
}

/**
 * The row of a task, which follows it by itself: lists only say which tasks there are. Keep the
 * callbacks the same between redraws, and a list that is drawn again leaves its rows alone.
 */
export const TaskRow = memo(function TaskRow({ task, styleOf, ...options }: TaskRowProps) {
  const entityManager = useEntityManager()
  useForceRender(task)
  useTaskDates(task)
  // A load of all data tells no listeners.
  useForceRender(EventBus, 'em:user:set')
  useEntityValue(entityManager.getCollection('GROUP'), 'add change remove', () =>
    getCategoryStyle(task, entityManager, styleOf),
  )
  return <TaskListItem {...getTaskRowInputs(task, entityManager, styleOf)} {...options} />
}, isSameRow)

/** Every row is told what is dragged and selected; it concerns few of them. */
function isSameRow(before: TaskRowProps, now: TaskRowProps): boolean {
  const read = ({ task, activeItemId, selectedItemIds, ...rest }: TaskRowProps) => ({
    ...rest,
    isActive: activeItemId === task.id,
    isSelected: selectedItemIds?.includes(task.id),
  })
  return before.task === now.task && isEqual(read(before), read(now))
}
