import { useCallback, useEffect, useMemo } from 'react'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { forgetLateMessages, getLateMessages } from '../../../models/chats/lateMessages'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { isLater } from './unreadMarker'

interface LateMessages {
  /** Those that came in behind what the user has read, oldest first. */
  lateIds: readonly string[]
  /** The user has seen the first one, and sees the others on the way back. */
  forget: () => void
}

const SEPARATOR = ' '

export function useLateMessages(
  discussion: DiscussionModel,
  readAt: string,
  isSeen: boolean,
): LateMessages {
  const entityManager = useEntityManager()
  const find = (isWanted: (createdAt: string) => boolean) =>
    getLateMessages(discussion, entityManager)
      .filter((message) => isWanted(message.get('createdAt')))
      .map(({ id }) => id)
      .join(SEPARATOR)
  const late = useEntityValue(discussion, 'change:lateMessages', () =>
    find((createdAt) => !isLater(createdAt, readAt)),
  )
  // The thread marks these together with all others that are unread.
  const marked = useEntityValue(discussion, 'change:lateMessages', () =>
    find((createdAt) => isLater(createdAt, readAt)),
  )
  const forgetAll = useCallback(
    (ids: string) => forgetLateMessages(discussion, ids.split(SEPARATOR), entityManager),
    [discussion, entityManager],
  )
  useEffect(() => {
    if (isSeen && marked) forgetAll(marked)
  }, [isSeen, marked, forgetAll])
  const lateIds = useMemo(() => late.split(SEPARATOR).filter(Boolean), [late])
  return { lateIds, forget: useCallback(() => forgetAll(late), [forgetAll, late]) }
}
