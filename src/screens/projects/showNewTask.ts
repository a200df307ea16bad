import type { TaskModel } from '../../models/tasks/TaskModel'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'

/** Shows the category of a new task. Made for another board, it leads to the screen of that one. */
export const showNewTask = (navigation: ScreenNavigation, task: TaskModel): void =>
  navigation.setParams({
    projectId: task.get('projectId'),
    groupId: task.get('groupId'),
    taskId: task.id,
  })
