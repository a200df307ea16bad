import type { EntityManager } from '../../../entities/EntityManager'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import {
  EVERYBODY,
  type MentionCandidate,
  type MentionReplacement,
} from '../../../ui/mentions/mentionDraft'
import { useMentions } from '../../../ui/mentions/useMentions'

/** Who writes "@all" by hand means everybody too. */
export const KNOWN: readonly MentionReplacement[] = [
  { name: EVERYBODY.fullname, userId: EVERYBODY.id },
]

/** The other members, those with the longest names first. */
export function findChatPartners(
  discussion: DiscussionModel,
  entityManager: EntityManager,
): MentionCandidate[] {
  return discussion
    .getMemberUsers(entityManager, true, true)
    .map((user) => ({ id: user.id, fullname: user.getDisplayName() }))
    .sort((a, b) => b.fullname.length - a.fullname.length)
}

/** A text for a chat. Between two people nobody is suggested. */
export function useChatMentions(discussion: DiscussionModel, keepAs?: string) {
  const store = useEntityManager()
  return useMentions({
    getCandidates: () =>
      discussion.isDirectDiscussion() ? [] : [EVERYBODY, ...findChatPartners(discussion, store)],
    known: KNOWN,
    keepAs,
    alwaysAddsBlank: true,
  })
}

/** What the field holds: the next message, or one that is being edited. */
export interface Composition {
  mentions: ReturnType<typeof useChatMentions>
  isReady: boolean
  send: () => void
}
