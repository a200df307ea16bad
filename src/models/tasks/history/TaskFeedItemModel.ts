import { BaseModel } from '../../../entities/BaseModel'
import type { EntityManager } from '../../../entities/EntityManager'
import type { Translate } from '../../../i18n/lookup'
import * as votes from '../../votes'
import { type TaskFeedItemAttributes, Types, taskFeedItemFields } from './taskFeedItemAttributes'
import { TaskFeedItemText } from './taskFeedTexts/TaskFeedItemText'

/** An entry in the history of a task or of a task board, written by the server. */
export class TaskFeedItemModel extends BaseModel<TaskFeedItemAttributes> {
  static readonly Types = Types

  /** What is too small to be shown among the major events. */
  static readonly MinorTypes: readonly string[] = []

  static override readonly entityType = 'TASK_FEED_ITEM'

  static override readonly fields = taskFeedItemFields

  isComment(): boolean {
    return this.get('type') === Types.UPDATE_COMMENTS_ADD
  }

  isTaskCompleted(): boolean {
    return this.get('type') === Types.UPDATE_STATUS && this.get('data')?.value === 'COMPLETED'
  }

  /** Entity markup, in the reader's language where the sentence can be made here. */
  getText(t: Translate): string | undefined {
    const { type, taskId, data, text } = this.attributes
    return TaskFeedItemText.getText({ type, taskId, data, t }) || text
  }

  addReaction(entityManager: EntityManager, emoji: string): number | undefined {
    return votes.addReaction(this, entityManager, emoji)
  }

  // Promised to other programs. Nothing here calls what follows.

  isCoverImage(): boolean {
    return this.get('type') === Types.UPDATE_COVER_IMAGE
  }

  isMajor(): boolean {
    return !TaskFeedItemModel.MinorTypes.includes(this.get('type') ?? '')
  }

  removeReaction(entityManager: EntityManager, emoji: string): number | undefined {
    return votes.removeReaction(this, entityManager, emoji)
  }
}
