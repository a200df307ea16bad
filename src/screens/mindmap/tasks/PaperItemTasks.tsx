import type { Ref } from 'react'
import type { BranchTabProps } from '../branch/branchTabs'

export interface PaperItemTasksHandle {
  onPressAddTask(): void
  onPressFindTasks(): void
}

export const PaperItemTasks = (_props: BranchTabProps & { ref?: Ref<PaperItemTasksHandle> }) => null
