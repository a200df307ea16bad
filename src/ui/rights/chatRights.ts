import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import { tellUnless } from './checkPermissions'
import { mayEdit } from './documentRights'
import type { Surroundings } from './taskRights'

/**
 * Asked before something is sent to a chat: true when the user may write there, else an alert says why
 * not. In a document's chat the document decides.
 */
export function mayWriteMessage(discussion: DiscussionModel, surroundings: Surroundings): boolean {
  const { entityManager, t } = surroundings
  const document = discussion.getParent(entityManager)
  if (document) return mayEdit(document, 'discussionMessage/create', surroundings)
  return tellUnless(discussion.isLoggedInUserMember(entityManager), t)
}
