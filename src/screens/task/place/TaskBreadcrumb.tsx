import { memo, type Ref } from 'react'
import type { SectionProps } from '../info/sectionProps'

export interface TaskBreadcrumbHandle {
  /** Opens the list of boards, if the user may move the task. */
  openProjectPicker(): void
}

export const TaskBreadcrumb = memo(
  (_props: SectionProps & { ref?: Ref<TaskBreadcrumbHandle> }) => null,
)
