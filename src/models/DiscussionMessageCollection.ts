import { BaseCollection } from '../entities/BaseCollection'
import { DiscussionMessageModel } from './DiscussionMessageModel'

export class DiscussionMessageCollection extends BaseCollection<DiscussionMessageModel> {
  static override readonly model = DiscussionMessageModel

  filterByDiscussion(discussionId: string): DiscussionMessageCollection {
    return this.keep((message) => message.get('discussionId') === discussionId)
  }
}
