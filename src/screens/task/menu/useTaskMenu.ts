import type { ReactNode } from 'react'
import type { BKTopBarProps } from '../../../ui/topbar/BKTopBar'
import type { SectionProps } from '../info/sectionProps'

export interface TaskMenu {
  /** For the top bar. */
  rightActions: BKTopBarProps['rightActions']
  /** What an entry opens, to be drawn by the screen. */
  dialog: ReactNode
}

/** What can be done with a task. */
export const useTaskMenu = (_section: SectionProps): TaskMenu => ({
  rightActions: ['CHAT', 'NOTIFICATIONS'],
  dialog: null,
})
