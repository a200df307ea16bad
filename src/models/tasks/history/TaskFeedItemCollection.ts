import { BaseCollection } from '../../../entities/BaseCollection'
import { TaskFeedItemModel } from './TaskFeedItemModel'

export class TaskFeedItemCollection extends BaseCollection<TaskFeedItemModel> {
  static override readonly model = TaskFeedItemModel

  /** Newest first: the ids of feed items grow with time. */
  static override readonly comparator = (a: TaskFeedItemModel, b: TaskFeedItemModel) =>
    a.id > b.id ? -1 : a.id < b.id ? 1 : 0

  filterByTaskId(taskId: string): this {
    return this.keep((item) => item.get('taskId') === taskId)
  }

  // Promised to other programs. Nothing here calls what follows.

  filterByComments(): this {
    return this.keep((item) => item.isComment())
  }

  filterByCreatedByUser(userId: string): this {
    return this.keep((item) => item.get('user')?._id === userId)
  }
}
