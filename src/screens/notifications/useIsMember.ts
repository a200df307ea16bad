import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'

/** Whether the user is in the chat: who is taken out of it can't react or go there any more. */
export function useIsMember(discussion: DiscussionModel | null | undefined): boolean {
  const entityManager = useEntityManager()
  return useEntityValue(
    discussion,
    'change:members',
    () => discussion?.isLoggedInUserMember(entityManager) === true,
  )
}
