import type { DiscussionMessageModel } from '../../models/chats/DiscussionMessageModel'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import { ReactionsByRight, type ReactionsByRightProps } from './ReactionsByRight'

interface EntryReactionsProps extends Pick<ReactionsByRightProps, 'mayReact' | 'styles'> {
  entry: TaskFeedItemModel | DiscussionMessageModel
}

/** Who has reacted to a message, or to an entry of a history. */
export const EntryReactions = ({ entry, ...right }: EntryReactionsProps) => (
  <ReactionsByRight
    {...right}
    parent={entry}
    reactions={entry.attributes.reactions}
    keyPrepend={entry.id}
  />
)
