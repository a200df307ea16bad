import type { UserDate } from '../../models/attributeTypes'
import type { Assignment } from '../../models/tasks/taskAttributes'

export type TaskModalView =
  | 'ADD_TASK_TO_PROJECT'
  | 'ADD_TASK_TO_CALENDAR_START'
  | 'ADD_TASK_TO_CALENDAR_DUE'
  | 'ADD_TASK_TO_ZONE'
  | 'DUPLICATE_TASK'
  | 'MOVE_TASK'
  | 'MOVE_TASK_FROM_INBOX'

/** A local date, and whether its time of day counts. */
export interface FormDate {
  date: Date
  hasTime: boolean
}

/** What the views that only choose a place hand over; all others add the rest. */
export interface TaskModalValues {
  projectId: string
  groupId: string | null
  taskName?: string
  assignments?: Assignment[]
  alwaysAssignUserToTask?: boolean
  startAt?: UserDate | null
  dueAt?: UserDate | null
  repeats?: null
}

export interface TaskModalProps {
  viewType: TaskModalView
  isVisible: boolean
  onCloseModal: () => void
  /** The caller creates, duplicates or moves the task. */
  onSaveChanges: (values: TaskModalValues) => void
  initialProjectId?: string | null
  initialGroupId?: string | null
  initialStartAt?: FormDate | null
  initialDueAt?: FormDate | null
  /** Keeps the board that the user picks for the next time. */
  saveSelectedProject?: boolean
}

/** The form for a new task, or for the place that a task goes to. */
export function TaskModal(_: TaskModalProps) {
  return null
}
