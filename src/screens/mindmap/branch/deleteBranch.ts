import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { Translate } from '../../../i18n/lookup'
import type { PaperItemAttributes } from '../../../models/maps/branchAttributes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { type AlertButton, showAlert } from '../../../platform/alerts'
import { hasBranchRight } from '../../../ui/base/branchRights'

interface Surroundings {
  entityManager: EntityManager
  t: Translate
}

export const mayDelete = (item: PaperItemModel, entityManager: EntityManager): boolean =>
  !item.isMainIdea() && hasBranchRight(item, 'update/deleted', { entityManager })

/** Asks first, and what to do with the children. */
export function deleteBranch(item: PaperItemModel, { entityManager, t }: Surroundings): void {
  if (!mayDelete(item, entityManager)) return
  const isCategory = item.getType() === 'category'
  const count = item.isNode() ? item.getChildModels(entityManager).length : 0
  const ask = (message: string, ...choices: AlertButton[]) =>
    showAlert({
      title: isCategory ? t('Delete category?') : t('Delete branch?'),
      message,
      buttons: [{ text: t('Cancel'), style: 'cancel' }, ...choices],
      dismissable: true,
    })
  const remove = () => deletePaperItem(item, entityManager)
  if (count > 0) {
    const keep = () => deletePaperItemKeepChildren(item, entityManager)
    ask(
      t('This branch contains {{count}} child branch.', { count }),
      { text: t('Delete and keep children'), onPress: keep },
      { text: t('Delete all'), onPress: remove },
    )
  } else {
    const question = isCategory
      ? t('Are you sure you want to delete this category?')
      : t('Are you sure you want to delete this branch?', { count: 1 })
    ask(question, { text: t('Yes'), onPress: remove })
  }
}

/** The service takes along what hangs on it. */
function deletePaperItem(item: PaperItemModel, entityManager: EntityManager): void {
  // Somebody else may have been faster while the question stood there.
  if (!entityManager.getCollection('PAPER_ITEM').get(item.id)) return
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
  if (!items.get(item.id)) return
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
