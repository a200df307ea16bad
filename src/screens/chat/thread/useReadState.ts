import { useEffect } from 'react'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { Messages } from './messageWindow'
import { isLater } from './unreadMarker'

/** While it is seen, a chat counts as read up to its newest message, on all devices of the user. */
export function useReadState({ id }: DiscussionModel, held: Messages, isSeen: boolean): void {
  const entityManager = useEntityManager()
  const newestAt = held.at(-1)?.get('createdAt')
  useEffect(() => {
    if (!isSeen) return
    const { user } = entityManager
    const seenAt = user?.hasDiscussion(id)?.lastSeenDiscussionMessageCreatedAt
    if (!user || !newestAt || !isLater(newestAt, seenAt)) return
    user.setLastSeenDiscussionMessageCreatedAt(entityManager, id, newestAt)
  }, [entityManager, id, newestAt, isSeen])
}
