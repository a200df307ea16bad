import type { EntityManager } from '../../entities/EntityManager'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import { findHeld } from '../base/findHeld'
import { checkPermissions } from './checkPermissions'
import type { Surroundings } from './taskRights'

/** What somebody may do with any kind of document, as the service names it. */
export type DocumentRight =
  | 'update/name'
  | 'update/archived'
  | 'update/visibility'
  | 'update/defaultPermissionGroupDeleteEntities'
  | 'update/defaultPermissionGroupAddMembers'
  | 'update/members/add'
  | 'update/members/update/permissionGroup'
  | 'update/members/update/remove'
  | 'update/deleted'

export interface Refusal {
  /** What an alert says, in place of the usual words. */
  title?: string
  message?: string
  /** Where the document's map alone doesn't decide. */
  hasPermission?: boolean
}

/** For controls that aren't shown, or shown as locked, without the right. */
export type HasRight<M, Right> = (document: M, right: Right) => boolean

/**
 * Asked before an action: true when the user may do it, else an alert says why not. Who acts on a document
 * that has just gone, such as by a late answer to a question, has been led away from it already.
 */
export type MayEdit<M, Right> = (
  document: M,
  right: Right,
  surroundings: Surroundings,
  refusal?: Refusal,
) => boolean

/** Each kind of document has more rights of its own, and gives their names to these two. */
export const hasRight: HasRight<DocumentModel, string> = (document, right) =>
  document.checkPermission(`${document.kind.permissionPrefix}/${right}`)

export const mayEdit: MayEdit<DocumentModel, string> = (
  document,
  right,
  { entityManager, navigation, t },
  { title, message, hasPermission } = {},
) => {
  if (!findHeld(document, entityManager)) return false
  return checkPermissions(
    {
      t,
      type: hasPermission === undefined ? 'PERMISSION' : 'CUSTOM',
      permission: `${document.kind.permissionPrefix}/${right}`,
      permissions: document.get('permissions'),
      // An alert about an archived document takes the one that is named after its kind.
      projectId: document.id,
      paperId: document.id,
      title,
      message,
      hasPermission,
    },
    { userId: entityManager.user?.id ?? '', getNavigation: () => navigation },
  )
}

/** Whoever may only read finds this said at the top of the screen. */
export const mayOnlyRead = (document: DocumentModel, entityManager: EntityManager): boolean =>
  document.getUserPermission(entityManager.user?.id ?? '') === 'READ_ONLY'

/** Whoever looks at a public document without being a member. */
export const isVisitorOf = (document: DocumentModel, entityManager: EntityManager): boolean =>
  document.isPublic() && !document.isUserMember(entityManager.user?.id ?? '')

export const hasDocumentRight: HasRight<DocumentModel, DocumentRight> = hasRight
export const mayEditDocument: MayEdit<DocumentModel, DocumentRight> = mayEdit
