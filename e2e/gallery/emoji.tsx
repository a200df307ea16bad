/*
 * Lists the examples for emoji, reactions and mentions, and binds them to the pickers' store.
 * Loading `ReactionRows` also loads the feed module, which replaces `updateEntity` on that same
 * store.
 */
import { CommentField } from './emoji/CommentField'
import { Picker } from './emoji/Picker'
import { ReactionRows } from './emoji/ReactionRows'
import { SingleEmoji } from './emoji/SingleEmoji'
import { withStore } from './page/Gallery'
import { store } from './pickers/store'

export const sections = withStore(store, [
  { title: 'Reactions', Example: ReactionRows },
  { title: 'Single emoji', Example: SingleEmoji },
  { title: 'Mentions', Example: CommentField },
  { title: 'Emoji picker', Example: Picker, isAlone: true },
])
