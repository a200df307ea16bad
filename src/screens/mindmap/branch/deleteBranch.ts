import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { PaperItemAttributes } from '../../../models/maps/branchAttributes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { showAlert } from '../../../platform/alerts'
import { hasBranchRight, mayEditBranch } from '../../../ui/base/branchRights'
import type { Surroundings } from '../../../ui/base/taskRights'
import { askFirst } from '../../../ui/widgets/askFirst'

export const mayDelete = (item: PaperItemModel, entityManager: EntityManager): boolean =>
  !item.isMainIdea() && hasBranchRight(item, 'update/deleted', { entityManager })

/** Asks first, and what to do with the children. */
export function deleteBranch(item: PaperItemModel, surroundings: Surroundings): void {
  const { entityManager, t } = surroundings
  if (!mayDelete(item, entityManager)) return
  const isCategory = item.getType() === 'category'
  const listChildren = () => (item.isNode() ? item.getChildModels(entityManager).models : [])
  const children = listChildren()
  const title = isCategory ? t('Delete category?') : t('Delete branch?')
  // Others may have been faster, or have changed the rights meanwhile.
  const isStillAllowed = () =>
    entityManager.getCollection('PAPER_ITEM').get(item.id) !== undefined &&
    mayEditBranch(item, 'update/deleted', surroundings)
  const askAgain = () => deleteBranch(item, surroundings)
  const remove = () => {
    if (!isStillAllowed()) return
    // The answer doesn't speak of what others have hung there meanwhile.
    const isOutdated = listChildren().some((child) => !children.includes(child))
    if (isOutdated) askAgain()
    else deletePaperItem(item, entityManager)
  }
  if (children.length === 0) {
    const message = isCategory
      ? t('Are you sure you want to delete this category?')
      : t('Are you sure you want to delete this branch?', { count: 1 })
    askFirst({ t, title, message, onConfirm: remove })
    return
  }
  // Visitors can't move what members have hung on their branch: it would go along with it.
  const mayKeep = () =>
    listChildren().every((child) => hasBranchRight(child, 'update/parentId', surroundings))
  const keep = () => {
    if (!isStillAllowed()) return
    if (mayKeep()) deletePaperItemKeepChildren(item, entityManager)
    else askAgain()
  }
  showAlert({
    title,
    message: t('This branch contains {{count}} child branch.', { count: children.length }),
    buttons: [
      { text: t('Cancel'), style: 'cancel' },
      ...(mayKeep()
        ? [{ text: t('Delete and keep children'), style: 'destructive', onPress: keep } as const]
        : []),
      { text: t('Delete all'), style: 'destructive', onPress: remove },
    ],
    dismissable: true,
  })
}

/** The service takes along what hangs on it. */
function deletePaperItem(item: PaperItemModel, entityManager: EntityManager): void {
  const paper = item.getPaper(entityManager)
  item.updateProperty(entityManager, 'deleted', true)
  paper?.updateLocalLastUpdatedValues(entityManager)
}

/** Its children take their places behind its siblings. */
export function deletePaperItemKeepChildren(
  item: PaperItemModel,
  entityManager: EntityManager,
): void {
  const items = entityManager.getCollection('PAPER_ITEM')
  const parentId = item.getParentId()
  const siblings = items.filterByPaperId(item.getPaperId()).filterByParentId(parentId).models
  let last = Math.max(0, ...siblings.map((each) => each.getListPosition() ?? 0))
  for (const child of [...items.getChildren(item.id)]) {
    last += 1024
    const patches = new PatchBuilder<PaperItemAttributes>()
      .update('parentId', parentId)
      .update('listPosition', last)
      .getPatches()
    entityManager.updateEntity({ entity: child, patches })
  }
  deletePaperItem(item, entityManager)
}
