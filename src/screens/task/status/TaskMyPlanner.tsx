import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskMyPlanner = memo((_section: SectionProps) => null)
