import type { EntityType } from '../../src/entities/EntityTypes'

/** The key under which answers list the entities of each type, in the order clients load them. */
export const payloadKeys: Record<EntityType, string> = {
  USER: 'users',
  PROJECT: 'projects',
  PAPER: 'papers',
  PROJECT_BOARD: 'projectBoards',
  DISCUSSION: 'discussions',
  DISCUSSION_MESSAGE: 'discussionMessages',
  GROUP: 'groups',
  TASK: 'tasks',
  NOTIFICATION: 'notifications',
  TASK_FEED_ITEM: 'taskFeedItems',
  REMINDER: 'reminders',
  DATE_REMINDER: 'dateReminders',
  DEPENDENCY: 'dependencies',
  USER_TASK_DATA: 'userTaskDatas',
  PAPER_ITEM: 'paperItems',
  IMPORT_JOB: 'importJobs',
  EXPORT_JOB: 'exportJobs',
  PROJECT_BOARD_ITEM: 'projectBoardItems',
}

/**
 * The path segment of each type that can be fetched one by one. The app has its own list: a mistake in one of
 * them shows when the two meet.
 */
export const segments = {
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
} as const satisfies Partial<Record<EntityType, string>>
