import { memo } from 'react'
import type { SectionProps } from '../info/sectionProps'

export const TaskSendToEvernote = memo((_section: SectionProps) => null)
