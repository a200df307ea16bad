import { useEffect } from 'react'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { Messages } from './messageWindow'
import { isLater } from './unreadMarker'

/** An open chat counts as seen up to its newest message, on all devices of the user. */
export function useReadState({ id }: DiscussionModel, held: Messages): void {
  const entityManager = useEntityManager()
  const newestAt = held.at(-1)?.get('createdAt')
  useEffect(() => {
    const { user } = entityManager
    const seenAt = user?.hasDiscussion(id)?.lastSeenDiscussionMessageCreatedAt
    if (!user || !newestAt || !isLater(newestAt, seenAt)) return
    user.setLastSeenDiscussionMessageCreatedAt(entityManager, id, newestAt)
  }, [entityManager, id, newestAt])
}
