import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { Translate } from '../../../i18n/lookup'
import type { PaperItemAttributes } from '../../../models/maps/branchAttributes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { showAlert } from '../../../platform/alerts'
import { hasBranchRight } from '../../../ui/base/branchRights'
import { askFirst } from '../../../ui/widgets/askFirst'

interface Surroundings {
  entityManager: EntityManager
  t: Translate
}

export const mayDelete = (item: PaperItemModel, entityManager: EntityManager): boolean =>
  !item.isMainIdea() && hasBranchRight(item, 'update/deleted', { entityManager })

/** Asks first, and what to do with the children. `onDelete` is called right before the branch goes. */
export function deleteBranch(
  item: PaperItemModel,
  { entityManager, t }: Surroundings,
  onDelete: () => void,
): void {
  if (!mayDelete(item, entityManager)) return
  const isCategory = item.getType() === 'category'
  const listChildren = () => (item.isNode() ? item.getChildModels(entityManager).models : [])
  const children = listChildren()
  const count = children.length
  const title = isCategory ? t('Delete category?') : t('Delete branch?')
  const remove = () => {
    // The answer doesn't speak of what others have hung there meanwhile.
    if (listChildren().some((child) => !children.includes(child))) {
      deleteBranch(item, { entityManager, t }, onDelete)
      return
    }
    onDelete()
    deletePaperItem(item, entityManager)
  }
  if (count === 0) {
    const message = isCategory
      ? t('Are you sure you want to delete this category?')
      : t('Are you sure you want to delete this branch?', { count: 1 })
    askFirst({ t, title, message, onConfirm: remove })
    return
  }
  const keep = () => {
    onDelete()
    deletePaperItemKeepChildren(item, entityManager)
  }
  showAlert({
    title,
    message: t('This branch contains {{count}} child branch.', { count }),
    buttons: [
      { text: t('Cancel'), style: 'cancel' },
      { text: t('Delete and keep children'), style: 'destructive', onPress: keep },
      { text: t('Delete all'), style: 'destructive', onPress: remove },
    ],
    dismissable: true,
  })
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
