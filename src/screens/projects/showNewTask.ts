import type { TaskModel } from '../../models/tasks/TaskModel'
import type { FilterState } from '../../models/tasks/taskFilterState'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { pointOutNewTask } from '../../ui/taskFilters/pointOutNewTask'

interface ShownBoard {
  projectId: string
  filterState: FilterState
}

/** Shows a new task in its category. Made for another board, it leads to the screen of that one. */
export function showNewTask(
  navigation: ScreenNavigation,
  task: TaskModel,
  { projectId, filterState }: ShownBoard,
): void {
  // The other board's screen begins without a filter.
  pointOutNewTask(task, task.get('projectId') === projectId ? filterState : {})
  navigation.setParams({
    projectId: task.get('projectId'),
    groupId: task.get('groupId'),
    taskId: task.id,
  })
}
