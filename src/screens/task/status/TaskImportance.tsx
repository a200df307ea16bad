import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskImportance = memo((_section: SectionProps) => null)
