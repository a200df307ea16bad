import type { TaskTabProps } from './taskTabs'

export function TaskAttachmentsScreen(_: TaskTabProps) {
  return null
}
