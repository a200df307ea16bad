import { memo } from 'react'
import { isEqual } from '../../basics/isEqual'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { CategoryStyleOf } from '../../models/tasks/taskCategory'
import { withBoundary } from '../base/Boundary'
import { brokenRow } from '../lists/brokenRow'
import { TaskListItem, type TaskListItemOptions } from './TaskListItem'
import { useTaskRowInputs } from './useTaskRowInputs'

export interface TaskRowProps extends TaskListItemOptions {
  task: TaskModel
  styleOf?: CategoryStyleOf
}

/**
 * The row of a task, which follows it by itself: lists only say which tasks there are. Keep the
 * callbacks the same between redraws, and a list that is drawn again leaves its rows alone.
 */
export const TaskRow = memo(
  withBoundary('task', PlainTaskRow, ({ task }) => task, brokenRow),
  isSameRow,
)

function PlainTaskRow({ task, styleOf, ...options }: TaskRowProps) {
  return <TaskListItem {...useTaskRowInputs(task, styleOf)} {...options} />
}

/** Every row is told what is dragged and selected; it concerns few of them. */
function isSameRow(before: TaskRowProps, now: TaskRowProps): boolean {
  const read = ({ task, activeItemId, selectedItemIds, ...rest }: TaskRowProps) => ({
    ...rest,
    isActive: activeItemId === task.id,
    isSelected: selectedItemIds?.includes(task.id),
  })
  return before.task === now.task && isEqual(read(before), read(now))
}
