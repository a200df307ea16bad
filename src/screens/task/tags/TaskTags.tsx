import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskTags = memo((_section: SectionProps) => null)
