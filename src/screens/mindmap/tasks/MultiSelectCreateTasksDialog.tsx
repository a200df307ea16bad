import type { PaperModel } from '../../../models/maps/PaperModel'
import type { NewTaskChoices } from '../createTaskForBranch'

export interface MultiSelectCreateTasksDialogProps {
  paper: PaperModel
  /** What the tasks are made of. */
  type: 'category' | 'branch'
  isVisible: boolean
  /** Without choices the user has changed their mind. */
  onClose: (choices?: Omit<NewTaskChoices, 'name'>) => void
}

/** Asks once what all tasks get that are made of several branches. */
export const MultiSelectCreateTasksDialog = (_props: MultiSelectCreateTasksDialogProps) => null
