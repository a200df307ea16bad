import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import type { UserModel } from '../../models/people/UserModel'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'

/** Where somebody is a member. */
export interface Membership {
  kind: 'PROJECT' | 'PAPER'
  /** None while it is being made: everything can then be changed. */
  document?: ProjectModel | PaperModel | null
}

/** What the signed-in user may do to a member, kept up to date. Nobody can do anything to the owner. */
export function useMemberRights(
  { document }: { document?: DocumentModel | null },
  { id }: Pick<UserModel, 'id'>,
) {
  const signedInUser = useEntityManager().user
  useForceRender(document, 'change:permissions change:ownerUserId')
  if (!document) return { mayRemove: true, mayChangeGroup: true }
  const right = `${document.kind.permissionPrefix}/update/members/update/permissionGroup`
  return {
    mayRemove: !!signedInUser && document.getMemberDeletePermission(id, signedInUser),
    mayChangeGroup: id !== document.attributes.ownerUserId && document.checkPermission(right),
  }
}
