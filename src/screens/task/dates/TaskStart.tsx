import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskStart = memo((_section: SectionProps) => null)
