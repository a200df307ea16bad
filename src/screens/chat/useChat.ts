import { useEffect, useRef, useState } from 'react'
import { isFailure } from '../../api/isFailure'
import { ServerTime } from '../../api/serverTime'
import type { ApiResponse, RequestHandle } from '../../api/types'
import { EventBus } from '../../app/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { createDiscussion } from '../../models/chats/createDiscussion'
import { createPersonalDiscussion } from '../../models/chats/createPersonalDiscussion'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import { generateDiscussionUuid } from '../../models/chats/DiscussionUuid'
import type { UserModel } from '../../models/people/UserModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { useForceRender } from '../../ui/base/useForceRender'
import { useWhenOnline } from '../../ui/kit/useWhenOnline'

interface OpenChat {
  discussion: DiscussionModel | undefined
  /** Why there is none. */
  missing: 'LOADING' | 'UNANSWERED' | 'GONE'
  /** Whether an answer has ever been missing. */
  hasFailed: boolean
  retry: () => void
}

/** The one with whom the user has, or might have, this chat of two. */
function findPartner(entityManager: EntityManager, id: string): UserModel | undefined {
  const { user: me } = entityManager
  if (!me) return undefined
  const isPartner = (userId: string) => generateDiscussionUuid([me.id, userId]) === id
  return entityManager.getCollection('USER').models.find((person) => isPartner(person.id))
}

function beginDirectChat(entityManager: EntityManager, user: UserModel): void {
  const people = [{ user, isInvitee: false }]
  const createdAt = ServerTime.timestamp()
  createDiscussion(entityManager, { people, name: null, avatarUrl: null, createdAt })
}

/**
 * Asks for a chat. People's names and invitations lead to the one with them, which nobody may have begun
 * yet: then it is begun. The store tells that it has come.
 */
function fetchChat(entityManager: EntityManager, id: string, fail: (answer: ApiResponse) => void) {
  let request: RequestHandle | undefined
  // They may be out of reach by now: the service would refuse the chat, which loads all data anew.
  const askForPartner = (userId: string) => {
    request = entityManager.retrieveEntity({
      type: 'USER',
      id: userId,
      force: true,
      skipDefaultErrorHandling: true,
      success: (user) => beginDirectChat(entityManager, user),
      error: fail,
    })
  }
  request = entityManager.retrieveEntity({
    type: 'DISCUSSION',
    id,
    success() {},
    error(answer) {
      const partner = answer.status === 404 ? findPartner(entityManager, id) : undefined
      if (partner) askForPartner(partner.id)
      else fail(answer)
    },
  })
  return () => request?.abort()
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
  const hasFailed = useRef(false)
  if (missing === 'UNANSWERED') hasFailed.current = true
  const retry = () => setMissing((why) => (why === 'UNANSWERED' ? 'LOADING' : why))
  useWhenOnline(retry)
  const isWanted = !discussion && !wasHeld.current && missing === 'LOADING'
  useEffect(() => {
    if (!isWanted) return
    if (id === entityManager.user?.getPersonalDiscussionId()) {
      createPersonalDiscussion(entityManager)
      return
    }
    return fetchChat(entityManager, id, (answer) =>
      setMissing(isFailure(answer) ? 'UNANSWERED' : 'GONE'),
    )
  }, [isWanted, id, entityManager])

  // Whoever opens a chat that they had closed has it in their list again.
  useEffect(() => {
    if (!discussion || discussion.isOpen(entityManager)) return
    entityManager.user?.setDiscussionClosedAt(entityManager, discussion.id, null)
  }, [discussion, entityManager])
  return {
    discussion,
    missing: wasHeld.current ? 'GONE' : missing,
    hasFailed: hasFailed.current,
    retry,
  }
}
