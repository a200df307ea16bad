import type { EntityManager } from '../../entities/EntityManager'
import { Permissions } from '../../entities/Permissions'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { checkPermissions, tellUnlessOwn } from './checkPermissions'
import type { Surroundings } from './taskRights'

/** What somebody may do with a branch of a mind map, as the service names it. */
export type BranchRight =
  | 'update/arrowEndStyle'
  | 'update/arrowStartStyle'
  | 'update/attachments/add'
  | 'update/attachments/delete'
  | 'update/boxShape'
  | 'update/categoryId'
  | 'update/categoryMembers'
  | 'update/collapsed'
  | 'update/comments/add'
  | 'update/comments/update/reactions'
  | 'update/controlPoints'
  | 'update/coverImage'
  | 'update/deleted'
  | 'update/description'
  | 'update/edgeEndColour'
  | 'update/edgeShape'
  | 'update/edgeStartColour'
  | 'update/edgeStyle'
  | 'update/fillEndColour'
  | 'update/fillStartColour'
  | 'update/linkedEntities'
  | 'update/listPosition'
  | 'update/nodeHeight'
  | 'update/nodeWidth'
  | 'update/parentId'
  | 'update/sticker'
  | 'update/strokeColour'
  | 'update/text'
  | 'update/textColour'

/** For controls that aren't shown, or shown as locked, without the right. */
export const hasBranchRight = (
  branch: PaperItemModel,
  right: BranchRight,
  entityManager: EntityManager,
): boolean =>
  Permissions.hasPaperItemPermission(
    `paperItem/${right}`,
    branch,
    branch.getPaper(entityManager),
    entityManager.user?.id ?? '',
  )

/** Asked before an action: true when the user may do it, else an alert says why not. */
export function mayEditBranch(
  branch: PaperItemModel,
  right: BranchRight,
  { entityManager, navigation, t }: Surroundings,
): boolean {
  const paper = branch.getPaper(entityManager)
  return checkPermissions(
    {
      t,
      type: 'PAPER_ITEM_PERMISSION',
      permission: `paperItem/${right}`,
      paperItem: branch,
      paper,
      paperId: paper?.id,
    },
    { userId: entityManager.user?.id ?? '', getNavigation: () => navigation },
  )
}

/** What hangs on a branch goes with it, and others may have made some of that. */
export function hasDeleteRightBelow(branch: PaperItemModel, entityManager: EntityManager): boolean {
  const paper = branch.getPaper(entityManager)
  return (
    paper?.checkPermission('paper/paperItem/update/deleted') === true ||
    branch
      .getDescendantModels(entityManager)
      .every((each) => hasBranchRight(each, 'update/deleted', entityManager))
  )
}

/** Asked before branches go: true when all that hangs on them may go too, else an alert says why not. */
export const mayDeleteBelow = (
  branches: readonly PaperItemModel[],
  { entityManager, t }: Pick<Surroundings, 'entityManager' | 't'>,
): boolean =>
  tellUnlessOwn(
    branches.every((branch) => hasDeleteRightBelow(branch, entityManager)),
    t,
  )
