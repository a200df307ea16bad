import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskCongrats = memo((_section: SectionProps) => null)
