import { useLayoutEffect, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { useEntityManager } from '../base/useEntityManager'
import { getHTMLFromMessage } from '../markup/getHTMLFromMessage'

export interface ShownComment {
  /** Null once it is deleted. Without a text it stays as it was: its files tell what has become of it. */
  comment: CommentRecord | null
  /** As `htmlToNativeText` draws it; null while the names in it are fetched. */
  html: string | null
}

const DELETED: ShownComment = { comment: null, html: null }

/** The comment that an entry of the history stands for. */
export const findComment = (
  task: TaskModel | null | undefined,
  taskFeedItem: TaskFeedItemModel,
): CommentRecord | null => {
  const id = taskFeedItem.get('data')?.value
  return task?.get('comments').find(({ _id }) => _id === id) ?? null
}

/** An entry can be here before its comment. */
function withoutText(earlier: ShownComment, comment: CommentRecord | null): ShownComment {
  if (earlier.comment?.text) return DELETED
  return earlier.comment || !comment ? earlier : { comment, html: null }
}

/** Follows the comment of an entry, with its text made ready to be drawn. */
export function useComment(
  task: TaskModel | null | undefined,
  taskFeedItem: TaskFeedItemModel,
): ShownComment {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [shown, setShown] = useState<ShownComment>(() => ({
    comment: findComment(task, taskFeedItem),
    html: null,
  }))
  // Before anything is painted: as a rule the device holds all that is named.
  useLayoutEffect(() => {
    if (!task) return
    let latest: string | undefined
    const prepare = () => {
      const comment = findComment(task, taskFeedItem)
      const text = comment?.text ?? ''
      // Each comment of the task tells all of them.
      if (text && text === latest) return
      latest = text
      if (!comment || !text) {
        setShown((earlier) => withoutText(earlier, comment))
        return
      }
      getHTMLFromMessage(t, text, entityManager, (html) => {
        if (text === latest) setShown({ comment, html })
      })
    }
    prepare()
    task.on('change:comments', prepare)
    return () => {
      latest = undefined
      task.off('change:comments', prepare)
    }
  }, [task, taskFeedItem, t, entityManager])
  return shown
}
