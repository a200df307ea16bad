import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskProgress = memo((_section: SectionProps) => null)
