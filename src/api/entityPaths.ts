const SEGMENTS: Record<string, string> = {
  TASK: 'tasks',
  GROUP: 'groups',
  PROJECT: 'projects',
  DISCUSSION: 'discussions',
  DISCUSSION_MESSAGE: 'discussion-messages',
  USER: 'users',
  NOTIFICATION: 'notifications',
  REMINDER: 'reminders',
  DATE_REMINDER: 'date-reminders',
  DEPENDENCY: 'dependencies',
  TASK_FEED_ITEM: 'task-feed-items',
  USER_TASK_DATA: 'user-task-datas',
  PAPER: 'papers',
  PAPER_ITEM: 'paper-items',
  PROJECT_BOARD: 'project-boards',
  PROJECT_BOARD_ITEM: 'project-board-items',
}

/** The part of a route that names an entity type. Jobs have no route of their own. */
export function getEntityUri(entityType: string): string {
  const segment = Object.hasOwn(SEGMENTS, entityType) && SEGMENTS[entityType]
  if (!segment) throw new Error(`Unable to getEntity. entityType=${entityType} not registered`)
  return segment
}

/** The member of an answer that lists the entities of a type. */
export function getEntityResponsePath(entityType: string): string {
  return getEntityUri(entityType).replace(/-(.)/g, (_, letter: string) => letter.toUpperCase())
}
