type TaskContent = Record<'attachments' | 'subtasks' | 'tags', readonly unknown[]> & {
  startAt?: unknown
  dueAt?: unknown
}

/** Whether there is a line under the name of a task. */
export const hasTaskMeta = ({ startAt, dueAt, ...lists }: TaskContent): boolean =>
  Boolean(startAt || dueAt) ||
  [lists.attachments, lists.subtasks, lists.tags].some(({ length }) => length > 0)
