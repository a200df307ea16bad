import { TaskFeedProjectText } from './TaskFeedProjectText'
import { TaskFeedTaskText } from './TaskFeedTaskText'
import type { FeedItem } from './taskFeedData'

type Options = FeedItem & { taskId: string | null | undefined }

/** The sentence of a feed item in the reader's language; false when the stored one is to be shown. */
function getText({ taskId, ...item }: Options): string | false {
  if (!item.data?.i18nCompatible) return false
  return taskId ? TaskFeedTaskText.getText(item) : TaskFeedProjectText.getText(item)
}

export const TaskFeedItemText = { getText }
