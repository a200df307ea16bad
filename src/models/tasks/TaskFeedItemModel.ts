import type { CommonAttributes } from '../../entities/BaseModel'
import { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import type { CreatorRecord, ReactionRecord } from '../attributeTypes'
import { enumeration } from '../enumeration'
import * as votes from '../votes'
import { TaskFeedItemText } from './taskFeedTexts/TaskFeedItemText'
import type { TaskFeedData } from './taskFeedTexts/taskFeedData'

const Types = enumeration(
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

export type TaskFeedItemAttributes = CommonAttributes & {
  type?: keyof typeof Types
  /** Nothing for an item about the board itself. */
  taskId?: string | null
  projectId?: string
  data?: TaskFeedData
  /** The sentence as the server wrote it, in entity markup. */
  text?: string
  user?: CreatorRecord
  reactions?: ReactionRecord[]
}

/** An entry in the history of a task or of a task board, written by the server. */
export class TaskFeedItemModel extends BaseModel<TaskFeedItemAttributes> {
  static readonly Types = Types

  /** What is too small to be shown among the major events. */
  static readonly MinorTypes: readonly string[] = []

  static override readonly entityType = 'TASK_FEED_ITEM'

  isComment(): boolean {
    return this.get('type') === Types.UPDATE_COMMENTS_ADD
  }

  isCoverImage(): boolean {
    return this.get('type') === Types.UPDATE_COVER_IMAGE
  }

  isTaskCompleted(): boolean {
    return this.get('type') === Types.UPDATE_STATUS && this.get('data')?.value === 'COMPLETED'
  }

  isMajor(): boolean {
    return !TaskFeedItemModel.MinorTypes.includes(this.get('type') ?? '')
  }

  /** Entity markup, in the reader's language where the sentence can be made here. */
  getText(t: Translate): string | undefined {
    const { type, taskId, data, text } = this.attributes
    return TaskFeedItemText.getText({ type, taskId, data, t }) || text
  }

  addReaction(entityManager: EntityManager, emoji: string): number | undefined {
    return votes.addReaction(this, entityManager, emoji)
  }

  removeReaction(entityManager: EntityManager, emoji: string): number | undefined {
    return votes.removeReaction(this, entityManager, emoji)
  }
}
