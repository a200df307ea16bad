import { getEntityRoute } from '../../app/routes/entityRoutes'
import { i18n } from '../../i18n/i18n'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { createStateTest, type FilterState } from '../../models/tasks/taskFilterState'
import { showSnackbar, TOAST_OFFSET } from '../kit/messages/snackbar'
import { getNavigation } from '../kit/screen/navigation'
import { pointOut } from '../tasks/newTask'

/** Shows users what they have just made. Where a filter hides it, they would take it for lost and make it again. */
export function pointOutNewTask(task: TaskModel, filterState: FilterState): void {
  if (createStateTest(filterState)(task)) pointOut(task.id)
  else tellOfNewTask(task, i18n.t('Your filter hides the new task.'))
}

/** Leads to a new task that isn't in view. */
export function tellOfNewTask(task: TaskModel, text: string): void {
  const open = () => getNavigation()?.navigate(getEntityRoute('Task', task.id))
  const action = { label: i18n.t('VIEW'), onPress: open }
  showSnackbar({ text, offset: TOAST_OFFSET, action })
}
