import { useMemo } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import { useMarkup } from '../markup/useMarkup'

/** What the entry tells, as `htmlToNativeText` draws it. Empty until all names in it are known. */
export function useFeedSentence(taskFeedItem: TaskFeedItemModel): string {
  const { t } = useTranslation()
  return useMarkup(useMemo(() => taskFeedItem.getText(t) ?? '', [taskFeedItem, t]))
}
