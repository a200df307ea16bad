/*
 * Lists the gallery's examples of the task form and its pickers, all bound to one store of sample
 * data. The pickers stand beside each other as plain examples, while every example that opens the
 * whole form is marked isAlone.
 */
import { withStore } from './page/Gallery'
import { store } from './taskForm/store'
import * as forms from './taskForm/TaskForms'
import { FewTaskPickers, FullTaskPickers, LockedTaskPickers } from './taskForm/TaskPickers'

/**
 * The initial ids that the examples use, such as "board" or "festival", have to exist in this
 * store.
 */
export const sections = withStore(store, [
  { title: 'Task pickers', Example: FullTaskPickers },
  { title: 'Empty task pickers', Example: FewTaskPickers },
  { title: 'Locked task pickers', Example: LockedTaskPickers },
  { title: 'New task on a board', Example: forms.OnBoard, isAlone: true },
  { title: 'New task of a template', Example: forms.OnTemplate, isAlone: true },
  { title: 'New task on a day', Example: forms.OnDay, isAlone: true },
  { title: 'New task with a due time', Example: forms.WithDueTime, isAlone: true },
  { title: 'New task in the planner', Example: forms.InPlanner, isAlone: true },
  { title: 'Duplicated task', Example: forms.Duplicated, isAlone: true },
  { title: 'Moved task', Example: forms.Moved, isAlone: true },
  { title: 'Task in the inbox', Example: forms.FromInbox, isAlone: true },
])
