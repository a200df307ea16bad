import { useCallback, useEffect, useMemo, useReducer, useState } from 'react'
import { ServerTime } from '../../../api/serverTime'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { ThreadView } from './threadListTypes'
import { countUnread, findFirstUnread, isLater } from './unreadMarker'
import type { ThreadMessages } from './useThreadMessages'

export interface Unread {
  /** The first unread message, which the thread watches. */
  firstId: string | null
  /** The same, unless it came while the user was looking at the end. */
  dividerId: string | null
  /** Whether the user hasn't come to that message yet. */
  isOutOfSight: boolean
  onView: (view: ThreadView) => void
  /** The user is being taken to that message. */
  seek: () => void
  markRead: () => void
}

/** How long the end of a thread is looked at before all counts as read. */
const READING = 2000

interface Look {
  /** Whether the user looks at the end; null before the thread is drawn. */
  isThere: boolean | null
  /** The last first unread message that the user has come to. */
  foundId: string | null
}

function takeView(last: Look, { isAtEnd, markedKey, isMarkedInView }: ThreadView): Look {
  // Whoever comes back to the end has passed it.
  const hasFound = isMarkedInView || (isAtEnd && last.isThere === false)
  const foundId = hasFound ? markedKey : last.foundId
  const isSame = isAtEnd === last.isThere && foundId === last.foundId
  return isSame ? last : { isThere: isAtEnd, foundId }
}

/**
 * Where the user stopped reading. The chat itself counts as seen at once; this stays until the user has
 * come to the end, or has written.
 */
export function useUnread(
  { id }: DiscussionModel,
  { held, shown, isFetchingNewest }: ThreadMessages,
  isSeen: boolean,
  onChangeCount: (count: number) => void,
): Unread {
  const { user } = useEntityManager()
  const [readAt, setReadAt] = useState(
    () => user?.hasDiscussion(id)?.lastSeenDiscussionMessageCreatedAt ?? ServerTime.timestamp(),
  )
  const firstId = useMemo(() => findFirstUnread(held, readAt, user?.id), [held, readAt, user])
  const count = countUnread(held, firstId)
  useEffect(() => onChangeCount(count), [count, onChangeCount])

  const [{ isThere, foundId }, look] = useReducer(takeView, { isThere: null, foundId: null })
  const [soughtId, setSoughtId] = useState<string | null>(null)
  const isAtEnd = isSeen && isThere === true
  const [mark, setMark] = useState({ id: firstId, hasDivider: true })
  if (mark.id !== firstId) {
    // Whoever is at the end sees it come. An older one, found by the first load, takes over the line.
    const hasDivider = !isAtEnd || (mark.id !== null && mark.hasDivider)
    setMark({ id: firstId, hasDivider })
  }

  const newest = held.at(-1)
  const newestAt = newest?.get('createdAt')
  const markRead = useCallback(() => {
    if (newestAt) setReadAt((last) => (isLater(newestAt, last) ? newestAt : last))
  }, [newestAt])
  const isOwn = newest !== undefined && newest.get('createdBy') === user?.id
  const isReading = isAtEnd && !isFetchingNewest && (foundId === firstId || !mark.hasDivider)
  useEffect(() => {
    if (isOwn) markRead()
    // It runs out also when the user looks elsewhere meanwhile, or more comes.
    else if (isReading && firstId) setTimeout(markRead, READING)
  }, [isOwn, isReading, firstId, markRead])

  return {
    firstId,
    dividerId: mark.hasDivider ? firstId : null,
    isOutOfSight:
      isThere !== null &&
      mark.hasDivider &&
      foundId !== firstId &&
      soughtId !== firstId &&
      shown.some((message) => message.id === firstId),
    onView: look,
    seek: () => setSoughtId(firstId),
    markRead,
  }
}
