import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskArchived = memo((_section: SectionProps) => null)
