import { useCallback, useReducer } from 'react'
import { EventBus } from '../../basics/eventBus'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { useEntityListener } from './useEntityListener'

/**
 * Draws the view again when the task's dates have moved along with those of another task. That raises
 * no event on the task itself, so views that show its dates take this beside `useForceRender`.
 */
export function useTaskDates({ id }: TaskModel): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const onMoved = useCallback(
    (taskIds: readonly string[]) => {
      if (taskIds.includes(id)) redraw()
    },
    [id],
  )
  useEntityListener(EventBus, 'dependantTasksUpdated', onMoved)
}
