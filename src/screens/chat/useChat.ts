import { useEffect, useRef, useState } from 'react'
import { isFailure } from '../../api/isFailure'
import { ServerTime } from '../../api/serverTime'
import { EventBus } from '../../app/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { createDiscussion } from '../../models/chats/createDiscussion'
import { createPersonalDiscussion } from '../../models/chats/createPersonalDiscussion'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import { generateDiscussionUuid } from '../../models/chats/DiscussionUuid'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { useForceRender } from '../../ui/base/useForceRender'
import { useWhenOnline } from '../../ui/kit/useWhenOnline'

interface OpenChat {
  discussion: DiscussionModel | undefined
  /** Why there is none. */
  missing: 'LOADING' | 'UNANSWERED' | 'GONE'
  retry: () => void
}

/**
 * People's names and invitations lead to the chat with them, which nobody may have begun yet. Gives
 * whether the id is that of such a chat.
 */
function beginDirectChat(entityManager: EntityManager, id: string): boolean {
  const { user: me } = entityManager
  if (!me) return false
  const isPartner = (userId: string) => generateDiscussionUuid([me.id, userId]) === id
  const user = entityManager.getCollection('USER').models.find((person) => isPartner(person.id))
  if (!user) return false
  const people = [{ user, isInvitee: false }]
  const createdAt = ServerTime.timestamp()
  createDiscussion(entityManager, { people, name: null, avatarUrl: null, createdAt })
  return true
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
  const retry = () => setMissing((why) => (why === 'UNANSWERED' ? 'LOADING' : why))
  useWhenOnline(retry)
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
      error(answer) {
        if (answer.status === 404 && beginDirectChat(entityManager, id)) return
        setMissing(isFailure(answer) ? 'UNANSWERED' : 'GONE')
      },
    })
    return () => request?.abort()
  }, [isWanted, id, entityManager])

  // Whoever opens a chat that they had closed has it in their list again.
  useEffect(() => {
    if (!discussion || discussion.isOpen(entityManager)) return
    entityManager.user?.setDiscussionClosedAt(entityManager, discussion.id, null)
  }, [discussion, entityManager])
  return { discussion, missing: wasHeld.current ? 'GONE' : missing, retry }
}
