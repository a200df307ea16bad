import type { DocumentModel } from '../../../models/documents/DocumentModel'
import type { UserModel } from '../../../models/people/UserModel'

/**
 * Whether somebody has deleted a document that has gone. One that the user was taken off is deleted on this
 * device too, but by then they aren't among its members.
 */
export const wasDeleted = (document: DocumentModel, user: UserModel | null | undefined): boolean =>
  document.isDeleted() && Boolean(user && document.isUserMember(user.id))
