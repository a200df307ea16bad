import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskReminders = memo((_section: SectionProps) => null)
