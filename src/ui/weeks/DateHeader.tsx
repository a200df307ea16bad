import type { ReactNode } from 'react'
import type { LayoutChangeEvent } from 'react-native'

export interface DateHeaderProps {
  /** The day as "YYYY-MM-DD". */
  date: string
  numberOfTasks?: number
  onCollapseExpand: (date: string) => void
  collapsed?: boolean
  renderPastDateLabelAsOverdue?: boolean
  /** For a double press on today or a later day. */
  toggleTaskCreate?: (date: string) => void
  sectionId?: string
  onLayout?: (event: LayoutChangeEvent, sectionId?: string) => void
  placeholder?: ReactNode
}

/** Stands above the tasks of a day. */
export function DateHeader(_props: DateHeaderProps) {
  return null
}
