import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

interface TaskAssignmentProps extends SectionProps {
  /** Shows the board picker at the top of the tab. */
  onPressMoveThisTask: () => void
  /** Opens the dialog that adds people to the task's board. */
  onPressAddMembersToProject: () => void
}

export const TaskAssignment = memo((_props: TaskAssignmentProps) => null)
