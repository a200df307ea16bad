import type { GestureResponderEvent, LayoutChangeEvent } from 'react-native'
import type { TaskRowInputs } from './taskRowInputs'

/** What a row says when it was held long enough to be dragged. */
export interface TaskDragStart {
  activeItemId: string
  activeSectionId?: string
  /** The touch on the screen, and in the row. */
  draggableX: number
  draggableY: number
  draggableXOffset: number
  draggableYOffset: number
  /** For the lists of `ui/sortable/`. */
  event: GestureResponderEvent
}

export interface TaskListItemOptions {
  showBreadcrumb?: boolean
  showPercentageComplete?: boolean
  showSpacing?: boolean
  showDraggable?: boolean
  showNotes?: boolean
  activeItemId?: string | null
  searchTerm?: string
  dragEnabled?: boolean
  showZoneLabel?: boolean
  showAssigned?: boolean
  showAssignedByAvatar?: boolean
  additionalDetails?: string
  enableMultiSelect?: boolean
  selectedItemIds?: readonly string[]
  sectionId?: string
  onPress: (taskId: string) => void
  onLongPress?: (start: TaskDragStart) => void
  onPressOut?: (event: GestureResponderEvent) => void
  onLayout?: (event: LayoutChangeEvent, taskId: string, sectionId?: string) => void
  onPressSelect?: (event: unknown, taskId: string) => void
}

export type TaskListItemProps = TaskRowInputs & TaskListItemOptions

/** A task in a list. */
export function TaskListItem(_props: TaskListItemProps) {
  return null
}
