import type { FilterState } from '../../models/tasks/taskFilterState'

export interface FiltersProps {
  /** Preselects the filters; read once. */
  initialFilterState?: FilterState
  /** Called when the view is first shown, and with each change. */
  onFiltersChanged?: (state: FilterState) => void
  /** With another value, the filters are reported again. */
  forceRefreshKey?: unknown
  onClose?: () => void
  showFilterByProjectName?: boolean
  showFilterByTaskKeywords?: boolean
  showFilterByTaskAssignees?: boolean
  showFilterByTaskMyPlanner?: boolean
  showFilterByTaskEffort?: boolean
  showFilterByTaskImportance?: boolean
  showFilterByTaskUrgency?: boolean
  showFilterByTaskTags?: boolean
  showFilterByTaskHasAttachments?: boolean
  showFilterByTaskStartDate?: boolean
  showFilterByTaskDueDate?: boolean
  showFilterByTaskStatus?: boolean
}

/** The round button over a list of tasks, and the panel that it opens to narrow them. */
export function Filters(_props: FiltersProps) {
  return null
}
