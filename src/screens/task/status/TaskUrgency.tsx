import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskUrgency = memo((_section: SectionProps) => null)
