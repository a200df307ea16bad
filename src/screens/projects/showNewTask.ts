import type { TaskModel } from '../../models/tasks/TaskModel'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { pointOut } from '../../ui/tasks/newTask'

/** Shows a new task in its category. Made for another board, it leads to the screen of that one. */
export function showNewTask(navigation: ScreenNavigation, task: TaskModel): void {
  pointOut(task.id)
  navigation.setParams({
    projectId: task.get('projectId'),
    groupId: task.get('groupId'),
    taskId: task.id,
  })
}
