import type { TaskTabProps } from './taskTabs'

export function TaskNotesScreen(_: TaskTabProps) {
  return null
}
