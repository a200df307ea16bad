import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskEffort = memo((_section: SectionProps) => null)
