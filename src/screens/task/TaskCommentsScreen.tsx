import type { TaskTabProps } from './taskTabs'

export function TaskCommentsScreen(_: TaskTabProps) {
  return null
}
