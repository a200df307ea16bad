import type { TaskTabProps } from './taskTabs'

export function TaskSubtasksScreen(_: TaskTabProps) {
  return null
}
