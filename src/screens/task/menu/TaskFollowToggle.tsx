import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskFollowToggle = memo((_section: SectionProps) => null)
