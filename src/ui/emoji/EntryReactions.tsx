import type { DiscussionMessageModel } from '../../models/chats/DiscussionMessageModel'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import { Reactions, type ReactionsProps } from './Reactions'

interface EntryReactionsProps extends Pick<ReactionsProps, 'styles'> {
  entry: TaskFeedItemModel | DiscussionMessageModel
  mayReact: boolean
}

/** Who has reacted to a message, or to an entry of a history. */
export function EntryReactions({ entry, mayReact, styles }: EntryReactionsProps) {
  return (
    <Reactions
      // It doesn't follow the right.
      key={String(mayReact)}
      parent={entry}
      reactions={entry.attributes.reactions}
      hasUpdateReactionsPermission={mayReact}
      keyPrepend={entry.id}
      styles={styles}
    />
  )
}
