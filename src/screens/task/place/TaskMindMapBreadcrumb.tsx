import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskMindMapBreadcrumb = memo((_section: SectionProps) => null)
