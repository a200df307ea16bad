import type { DiscussionMessageModel } from '../../models/chats/DiscussionMessageModel'
import type { TaskFeedItemModel } from '../../models/tasks/history/TaskFeedItemModel'
import { Reactions, type ReactionsProps } from './Reactions'

interface EntryReactionsProps extends Pick<ReactionsProps, 'styles'> {
  mayReact: boolean
  entry: TaskFeedItemModel | DiscussionMessageModel
}

/** Who has reacted to a message, or to an entry of a history. */
export const EntryReactions = ({ entry, mayReact, styles }: EntryReactionsProps) => (
  <Reactions
    styles={styles}
    hasUpdateReactionsPermission={mayReact}
    parent={entry}
    reactions={entry.attributes.reactions}
    keyPrepend={entry.id}
  />
)
