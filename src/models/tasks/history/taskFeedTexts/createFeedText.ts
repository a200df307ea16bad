import { buildSentence, type Sentences } from '../../../sentences'
import type { FeedItem, TaskFeedData } from './taskFeedData'

/** Makes a builder of sentences that each name the data which the server sends with their type. */
export const createFeedText = (sentences: Sentences<never>) => ({
  getText: ({ type, ...options }: FeedItem): string | false =>
    buildSentence(sentences as Sentences<TaskFeedData>, type, options),
})
