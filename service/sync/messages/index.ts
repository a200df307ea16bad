import type { Context } from '../../context'
import type { Author } from '../publish'
import { addContacts } from './contacts'
import { createFromMessage } from './createEntity'
import { updateLayout } from './layout'
import { importIntoPaper } from './mapTemplates'
import { addChatMembers, addMembers } from './members'
import { dismissAllNotifications } from './notifications'
import { convertTaskToGroup, duplicateTask } from './tasks'
import { importIntoProject } from './templates'
import { updateFromMessage } from './updateEntity'
import { updateUserLanguage } from './users'

/** Applies one message or throws a refusal; what it stored until then is undone. */
export type MessageHandler = (
  context: Context,
  data: Record<string, unknown>,
  author: Author,
) => void

/** Every message type that clients send. */
export const handlers: Record<string, MessageHandler> = {
  CREATE_ENTITY: createFromMessage,
  UPDATE_ENTITY: updateFromMessage,
  ADD_PROJECT_MEMBERS: addMembers('PROJECT', 'projectId'),
  ADD_PAPER_MEMBERS: addMembers('PAPER', 'paperId'),
  ADD_PROJECT_BOARD_MEMBERS: addMembers('PROJECT_BOARD', 'projectBoardId'),
  ADD_DISCUSSION_MEMBERS: addChatMembers,
  ADD_CONTACTS: addContacts,
  DUPLICATE_TASK: duplicateTask,
  CONVERT_TASK_TO_GROUP: convertTaskToGroup,
  IMPORT_TEMPLATE_INTO_PROJECT: importIntoProject,
  IMPORT_TEMPLATE_INTO_PAPER: importIntoPaper,
  SYNC_POSITIONS: updateLayout,
  UPDATE_LAYOUT: updateLayout,
  DISMISS_ALL_NOTIFICATIONS: dismissAllNotifications,
  UPDATE_USER_LANGUAGE: updateUserLanguage,
}
