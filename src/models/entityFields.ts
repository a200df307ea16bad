import type { FieldKinds } from '../basics/kinds'
import type { EntityType } from '../entities/EntityTypes'
import { groupFields } from './boards/groupAttributes'
import { projectFields } from './boards/projectAttributes'
import { discussionFields } from './chats/discussionAttributes'
import { messageFields } from './chats/messageAttributes'
import { jobFields } from './jobs/jobAttributes'
import { branchFields } from './maps/branchAttributes'
import { paperFields } from './maps/paperAttributes'
import { notificationFields } from './notifications/notificationAttributes'
import { userFields } from './people/userAttributes'
import { taskFeedItemFields } from './tasks/history/taskFeedItemAttributes'
import { dateReminderFields } from './tasks/reminders/dateReminderAttributes'
import { taskFields } from './tasks/taskAttributes'
import { dependencyFields, reminderFields, userTaskDataFields } from './tasks/taskCompanions'
import { whiteboardFields } from './whiteboards/whiteboardAttributes'
import { whiteboardItemFields } from './whiteboards/whiteboardItemAttributes'

/** What the attributes of each entity type have to be. */
export const entityFields = {
  GROUP: groupFields,
  NOTIFICATION: notificationFields,
  PROJECT: projectFields,
  DISCUSSION: discussionFields,
  DISCUSSION_MESSAGE: messageFields,
  TASK: taskFields,
  USER: userFields,
  TASK_FEED_ITEM: taskFeedItemFields,
  REMINDER: reminderFields,
  DATE_REMINDER: dateReminderFields,
  DEPENDENCY: dependencyFields,
  USER_TASK_DATA: userTaskDataFields,
  PAPER: paperFields,
  PAPER_ITEM: branchFields,
  IMPORT_JOB: jobFields,
  EXPORT_JOB: jobFields,
  PROJECT_BOARD: whiteboardFields,
  PROJECT_BOARD_ITEM: whiteboardItemFields,
} satisfies Record<EntityType, FieldKinds>
