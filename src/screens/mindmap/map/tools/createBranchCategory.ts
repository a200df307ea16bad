import type { EntityManager } from '../../../../entities/EntityManager'
import { i18n } from '../../../../i18n/i18n'
import type { PaperItemModel } from '../../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { newId } from '../../../../platform/random'
import { type CategoryStyle, categoryStyles } from '../../branch/category/categoryStyles'
import { listCategories } from './selectedItems'

/** Gathers branches in a new category. The categories of a map take the looks in turn. */
export function createBranchCategory(
  categoryMembers: readonly string[],
  paper: PaperModel,
  entityManager: EntityManager,
): PaperItemModel | undefined {
  if (!paper.checkPermission('paper/paperItem/create')) return undefined
  const place = listCategories(paper, entityManager).length % categoryStyles.length
  const { stroke, start, end } = categoryStyles[place] as CategoryStyle
  const category = entityManager.addEntity({
    entityType: 'PAPER_ITEM',
    attributes: {
      _id: newId(),
      type: 'category',
      paperId: paper.id,
      createdBy: entityManager.user?.id,
      parentId: null,
      categoryMembers: [...categoryMembers],
      text: i18n.t('New Category'),
      strokeColour: stroke,
      fillStartColour: start,
      fillEndColour: end,
    },
  })
  paper.updateLocalLastUpdatedValues(entityManager)
  return category
}
