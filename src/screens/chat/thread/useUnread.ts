import { useCallback, useEffect, useMemo, useReducer, useState } from 'react'
import { ServerTime } from '../../../api/serverTime'
import { isEqual } from '../../../app/isEqual'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { ThreadView } from './threadListTypes'
import { countUnread, findFirstUnread, isLater } from './unreadMarker'
import { useLateMessages } from './useLateMessages'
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
  /** The first unread message that the thread watches, and whether it was in view since. */
  watchedId: string | null
  hasSeen: boolean
}

const NO_LOOK: Look = { isThere: null, foundId: null, watchedId: null, hasSeen: false }

function takeView(last: Look, { isAtEnd, markedKey, isMarkedInView }: ThreadView): Look {
  // Whoever comes back to the end has passed it.
  const hasFound = isMarkedInView || (isAtEnd && last.isThere === false)
  const foundId = hasFound ? markedKey : last.foundId
  const hasSeen = isMarkedInView || (markedKey === last.watchedId && last.hasSeen)
  const look = { isThere: isAtEnd, foundId, watchedId: markedKey, hasSeen }
  return isEqual(look, last) ? last : look
}

/**
 * Where the user stopped reading. The chat itself counts as seen at once; this stays until the user has
 * come to the end, or has written. Then it is the first message that came in late, until it was in view.
 */
export function useUnread(
  discussion: DiscussionModel,
  { held, shown, isFetchingNewest }: ThreadMessages,
  isSeen: boolean,
  onChangeCount: (count: number) => void,
): Unread {
  const { user } = useEntityManager()
  const [readAt, setReadAt] = useState(
    () =>
      user?.hasDiscussion(discussion.id)?.lastSeenDiscussionMessageCreatedAt ??
      ServerTime.timestamp(),
  )
  const unreadId = useMemo(() => findFirstUnread(held, readAt, user?.id), [held, readAt, user])
  const { lateIds, forget } = useLateMessages(discussion, readAt, isSeen)
  const isLate = unreadId === null && lateIds.length > 0
  const firstId = unreadId ?? lateIds[0] ?? null
  const count = countUnread(held, unreadId) + lateIds.length
  useEffect(() => onChangeCount(count), [count, onChangeCount])

  const [{ isThere, foundId, watchedId, hasSeen }, look] = useReducer(takeView, NO_LOOK)
  const [soughtId, setSoughtId] = useState<string | null>(null)
  const isAtEnd = isSeen && isThere === true
  const [mark, setMark] = useState({ id: firstId, hasDivider: true })
  const isLateSeen = isLate && watchedId === firstId && hasSeen
  const isLateMissed = useIsLasting(isLate && isThere !== null && !isLateSeen)
  const isHidden = isLate ? isLateMissed : mark.hasDivider && foundId !== firstId
  const isOutOfSight =
    isThere !== null &&
    isHidden &&
    soughtId !== firstId &&
    shown.some((message) => message.id === firstId)
  if (mark.id !== firstId) {
    // Whoever is at the end sees it come. An older one, found by the first load, takes over the line.
    const hasDivider = !isAtEnd || (mark.id !== null && mark.hasDivider)
    setMark({ id: firstId, hasDivider })
  } else if (isOutOfSight && !mark.hasDivider) setMark({ id: firstId, hasDivider: true })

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
    else if (isReading && unreadId) setTimeout(markRead, READING)
  }, [isOwn, isReading, unreadId, markRead])

  useEffect(() => {
    if (!isLateSeen || !isSeen) return
    const timer = setTimeout(forget, mark.hasDivider ? READING : 0)
    return () => clearTimeout(timer)
  }, [isLateSeen, isSeen, mark.hasDivider, forget])

  return {
    firstId,
    dividerId: mark.hasDivider ? firstId : null,
    isOutOfSight,
    onView: look,
    seek: () => setSoughtId(firstId),
    markRead,
  }
}

/** What two people write at the same time crosses: it stands in view as soon as the thread is drawn. */
const DRAWING = 300

function useIsLasting(isSo: boolean): boolean {
  const [isLasting, setIsLasting] = useState(false)
  if (isLasting && !isSo) setIsLasting(false)
  useEffect(() => {
    if (!isSo) return
    const timer = setTimeout(() => setIsLasting(true), DRAWING)
    return () => clearTimeout(timer)
  }, [isSo])
  return isLasting && isSo
}
