/*
 * Lists the feed examples and binds them to the store from the emoji feed, which comes with its
 * local `updateEntity`. Only the long history, with its two thousand entries, is marked `isAlone`.
 */
import { store } from './emoji/feed'
import {
  Completed,
  CoverImages,
  EveryKind,
  Lite,
  LongHistory,
  OddEntries,
  WithoutTask,
} from './feed/FeedRows'
import { withStore } from './page/Gallery'

export const sections = withStore(store, [
  { title: 'Congratulations', Example: Completed },
  { title: 'Cover images', Example: CoverImages },
  { title: 'Unusual entries', Example: OddEntries },
  { title: 'Sentences alone', Example: Lite },
  { title: 'Of a task that the user may not see', Example: WithoutTask },
  { title: 'Every kind of entry', Example: EveryKind },
  { title: 'Two thousand entries', Example: LongHistory, isAlone: true },
])
