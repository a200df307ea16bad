import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'
import { type DateKind, TaskDate } from './TaskDate'
import { TaskRepeats } from './TaskRepeats'

const DUE: DateKind = {
  name: 'dueAt',
  label: 'Due',
  icon: 'schedule_due',
  noDate: 'No due date',
  reminderType: 'TASK_DUE',
}

export const TaskDue = memo((section: SectionProps) => (
  <TaskDate kind={DUE} {...section}>
    <TaskRepeats {...section} />
  </TaskDate>
))
