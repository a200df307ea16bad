/** The names of the entity types, as they travel in messages and name the database files. */
export const EntityTypes = {
  TASK: 'TASK',
  GROUP: 'GROUP',
  PROJECT: 'PROJECT',
  DISCUSSION: 'DISCUSSION',
  DISCUSSION_MESSAGE: 'DISCUSSION_MESSAGE',
  NOTIFICATION: 'NOTIFICATION',
  USER: 'USER',
  TASK_FEED_ITEM: 'TASK_FEED_ITEM',
  REMINDER: 'REMINDER',
  DATE_REMINDER: 'DATE_REMINDER',
  DEPENDENCY: 'DEPENDENCY',
  USER_TASK_DATA: 'USER_TASK_DATA',
  PAPER: 'PAPER',
  PAPER_ITEM: 'PAPER_ITEM',
  IMPORT_JOB: 'IMPORT_JOB',
  EXPORT_JOB: 'EXPORT_JOB',
  PROJECT_BOARD: 'PROJECT_BOARD',
  PROJECT_BOARD_ITEM: 'PROJECT_BOARD_ITEM',
} as const

export type EntityType = keyof typeof EntityTypes

export const isEntityType = (value: unknown): value is EntityType =>
  typeof value === 'string' && Object.hasOwn(EntityTypes, value)

/** What a screen calls an entity of each type. */
export const TypesLabel = {
  TASK: 'Task',
  GROUP: 'Category',
  PROJECT: 'Task Board',
  DISCUSSION: 'Chat',
  DISCUSSION_MESSAGE: 'Chat Message',
  NOTIFICATION: 'Notification',
  USER: 'User',
  TASK_FEED_ITEM: 'Task Feed Item',
  REMINDER: 'Reminder',
  DATE_REMINDER: 'Date Reminder',
  DEPENDENCY: 'Dependency',
  USER_TASK_DATA: 'User Task Data',
  PAPER: 'Mind Map',
  PAPER_ITEM: 'Mind Map Item',
  IMPORT_JOB: 'Import Job',
  EXPORT_JOB: 'Export Job',
  PROJECT_BOARD: 'Whiteboard',
  PROJECT_BOARD_ITEM: 'Whiteboard Element',
  FROG: 'Frog',
} as const satisfies Record<EntityType | 'FROG', string>

/** Kinds of recorded changes in an open batch. */
export const BatchItemTypes = { ADD: 'ADD', UPDATE: 'UPDATE' } as const
