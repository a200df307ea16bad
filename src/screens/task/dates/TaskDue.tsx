import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskDue = memo((_section: SectionProps) => null)
