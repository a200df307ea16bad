import { useEffect, useLayoutEffect, useState } from 'react'
import { ServerTime } from '../../../basics/serverTime'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { forgetLateMessages, getLateMessages } from '../../../models/chats/lateMessages'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'
import { Bookmark, type BookmarkLook } from './Bookmark'
import type { ThreadView } from './threadListTypes'
import type { ThreadMessages } from './useThreadMessages'

export interface Unread extends BookmarkLook {
  onView: (view: ThreadView) => void
  /** The user is being taken to the first new message. */
  seek: () => void
  markRead: () => void
}

/** Where the user stopped reading a chat that is open. */
export function useUnread(
  discussion: DiscussionModel,
  { held, shown, isFetchingNewest }: ThreadMessages,
  isSeen: boolean,
  onChangeCount: (count: number) => void,
): Unread {
  const entityManager = useEntityManager()
  const { user } = entityManager
  useForceRender(discussion, 'change:lateMessages')
  const thread = {
    ...{ held, shown, isFetchingNewest, isSeen, userId: user?.id },
    late: getLateMessages(discussion, entityManager),
    forgetLate: (ids: readonly string[]) => forgetLateMessages(discussion, ids, entityManager),
  }
  const [bookmark] = useState(() => {
    const seenAt = user?.hasDiscussion(discussion.id)?.lastSeenDiscussionMessageCreatedAt
    return new Bookmark(seenAt ?? ServerTime.timestamp(), thread)
  })
  // Before the next picture, which would else lack the line.
  useLayoutEffect(() => bookmark.follow(thread))
  useEffect(() => () => bookmark.end(), [bookmark])
  const look = useEntityValue(bookmark, 'change', () => bookmark.look)
  useEffect(() => onChangeCount(look.count), [look.count, onChangeCount])
  const { see, seek, markRead } = bookmark
  return { ...look, onView: see, seek, markRead }
}
