import { useEffect, useRef, useState } from 'react'
import { EventBus } from '../../app/eventBus'
import { createPersonalDiscussion } from '../../models/chats/createPersonalDiscussion'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { useForceRender } from '../../ui/base/useForceRender'
import { useWhenOnline } from '../../ui/kit/useWhenOnline'

interface OpenChat {
  discussion: DiscussionModel | undefined
  /** Why there is none. */
  missing: 'LOADING' | 'OFFLINE' | 'GONE'
}

/** Follows a chat, and asks the service for one that the device doesn't hold. */
export function useChat(id: string): OpenChat {
  const entityManager = useEntityManager()
  // A load of all data tells no listeners.
  useForceRender(EventBus, 'em:user:set')
  const discussions = entityManager.getCollection('DISCUSSION')
  const discussion = useEntityValue(discussions, 'add remove', () => discussions.get(id))
  const wasHeld = useRef(false)
  if (discussion) wasHeld.current = true
  const [missing, setMissing] = useState<OpenChat['missing']>('LOADING')
  useWhenOnline(() => setMissing((why) => (why === 'OFFLINE' ? 'LOADING' : why)))
  const isWanted = !discussion && !wasHeld.current && missing === 'LOADING'
  useEffect(() => {
    if (!isWanted) return
    if (id === entityManager.user?.getPersonalDiscussionId()) {
      createPersonalDiscussion(entityManager)
      return
    }
    const request = entityManager.retrieveEntity({
      type: 'DISCUSSION',
      id,
      // The store tells that the chat has come.
      success() {},
      error: ({ status }) => setMissing(status === 0 || status === 503 ? 'OFFLINE' : 'GONE'),
    })
    return () => request?.abort()
  }, [isWanted, id, entityManager])

  // Whoever opens a chat that they had closed has it in their list again.
  useEffect(() => {
    if (!discussion || discussion.isOpen(entityManager)) return
    entityManager.user?.setDiscussionClosedAt(entityManager, discussion.id, null)
  }, [discussion, entityManager])
  return { discussion, missing: wasHeld.current ? 'GONE' : missing }
}
