import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'
import { type DateKind, TaskDate } from './TaskDate'

const START: DateKind = {
  name: 'startAt',
  label: 'Start',
  icon: 'schedule_start',
  noDate: 'No start date',
  reminderType: 'TASK_START',
}

export const TaskStart = memo((section: SectionProps) => <TaskDate kind={START} {...section} />)
