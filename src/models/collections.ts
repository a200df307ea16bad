import type { AnyCollection } from '../entities/BaseCollection'
import type { EntityManager } from '../entities/EntityManager'
import type { EntityType } from '../entities/EntityTypes'
import { GroupCollection } from './boards/GroupCollection'
import { ProjectCollection } from './boards/ProjectCollection'
import { DiscussionCollection } from './chats/DiscussionCollection'
import { DiscussionMessageCollection } from './chats/DiscussionMessageCollection'
import { ExportJobCollection } from './jobs/ExportJobCollection'
import { ImportJobCollection } from './jobs/ImportJobCollection'
import { PaperCollection } from './maps/PaperCollection'
import { PaperItemCollection } from './maps/PaperItemCollection'
import { NotificationCollection } from './notifications/NotificationCollection'
import { UserCollection } from './people/UserCollection'
import { DependencyCollection } from './tasks/dependencies/DependencyCollection'
import { TaskFeedItemCollection } from './tasks/history/TaskFeedItemCollection'
import { DateReminderCollection } from './tasks/reminders/DateReminderCollection'
import { ReminderCollection } from './tasks/reminders/ReminderCollection'
import { TaskCollection } from './tasks/TaskCollection'
import { UserTaskDataCollection } from './tasks/UserTaskDataCollection'
import { ProjectBoardCollection } from './whiteboards/ProjectBoardCollection'
import { ProjectBoardItemCollection } from './whiteboards/ProjectBoardItemCollection'

const createCollections = () => ({
  GROUP: new GroupCollection(),
  NOTIFICATION: new NotificationCollection(),
  PROJECT: new ProjectCollection(),
  DISCUSSION: new DiscussionCollection(),
  DISCUSSION_MESSAGE: new DiscussionMessageCollection(),
  TASK: new TaskCollection(),
  USER: new UserCollection(),
  TASK_FEED_ITEM: new TaskFeedItemCollection(),
  REMINDER: new ReminderCollection(),
  DATE_REMINDER: new DateReminderCollection(),
  DEPENDENCY: new DependencyCollection(),
  USER_TASK_DATA: new UserTaskDataCollection(),
  PAPER: new PaperCollection(),
  PAPER_ITEM: new PaperItemCollection(),
  IMPORT_JOB: new ImportJobCollection(),
  EXPORT_JOB: new ExportJobCollection(),
  PROJECT_BOARD: new ProjectBoardCollection(),
  PROJECT_BOARD_ITEM: new ProjectBoardItemCollection(),
})

type Collections = ReturnType<typeof createCollections>

/** The collection of a type; when the type is only known at run time, what all of them share. */
export type CollectionOf<Type extends EntityType> = EntityType extends Type
  ? AnyCollection
  : Collections[Type]

/** The model of a type. */
export type ModelOf<Type extends EntityType> = CollectionOf<Type>['models'][number]

/** Gives the entity manager its collection of every type. */
export function addCollections(entityManager: EntityManager): void {
  for (const [type, collection] of Object.entries(createCollections())) {
    entityManager.addCollection(type as EntityType, collection)
  }
}
