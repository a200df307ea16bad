import {
  id,
  listOf,
  loose,
  openChoice,
  optional,
  orNull,
  type RecordOf,
  text,
} from '../../../basics/kinds'
import { commonFields } from '../../../entities/commonFields'
import { creator, reaction } from '../../attributeTypes'
import { enumeration } from '../../enumeration'
import type { TaskFeedData } from './taskFeedTexts/taskFeedData'

export const Types = enumeration(
  'CREATE',
  'UPDATE_COMMENTS_ADD',
  'UPDATE_DUE_AT',
  'UPDATE_GROUP_ID',
  'UPDATE_IMPORTANCE',
  'UPDATE_URGENCY',
  'UPDATE_NAME',
  'UPDATE_NOTES',
  'UPDATE_PROJECT_ID',
  'UPDATE_PROJECT_ID_SOURCE',
  'UPDATE_START_AT',
  'UPDATE_STATUS',
  'UPDATE_PERCENT_COMPLETE',
  'UPDATE_COVER_IMAGE',
  'UPDATE_SIZE',
  'UPDATE_SUBTASKS_ADD',
  'UPDATE_SUBTASKS_REMOVE',
  'UPDATE_SUBTASKS_UPDATE_STATUS',
  'UPDATE_SUBTASKS_UPDATE_NAME',
  'UPDATE_TAGS_ADD',
  'UPDATE_TAGS_REMOVE',
  'UPDATE_ASSIGNED_ADD',
  'UPDATE_ASSIGNED_REMOVE',
  'DEPENDENCY_CREATE',
  'UPDATE_ACTION_ZONE',
  'UPDATE_ACTION_ZONE_REMOVE',
  'UPDATE_IMPORTANT_DATE_ADD',
  'UPDATE_IMPORTANT_DATE_REMOVE',
  'UPDATE_IMPORTANT_DATE_UPDATE_DATE',
  'UPDATE_IMPORTANT_DATE_UPDATE_NOTES',
  'PROJECT_CREATE',
  'UPDATE_MEMBER_ADD',
  'UPDATE_MEMBER_REMOVE',
  'GROUP_CREATE',
  'GROUP_UPDATE_NAME',
)

export const taskFeedItemFields = {
  ...commonFields,
  type: optional(openChoice(Types)),
  /** Nothing for an item about the board itself. */
  taskId: optional(orNull(id)),
  projectId: optional(id),
  data: optional(loose<TaskFeedData>()),
  /** The sentence as the server wrote it, in entity markup. */
  text: optional(text),
  user: optional(creator),
  reactions: optional(listOf(reaction)),
}

export type TaskFeedItemAttributes = RecordOf<typeof taskFeedItemFields>
