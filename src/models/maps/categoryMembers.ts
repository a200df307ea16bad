import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import { edit } from '../itemEdits'
import type { PaperItemAttributes } from './branchAttributes'
import type { PaperItemModel } from './PaperItemModel'

export function addCategoryMember(
  category: PaperItemModel,
  entityManager: EntityManager,
  id: string,
  builder?: PatchBuilder<PaperItemAttributes>,
): void {
  if (category.getCategoryMembers().includes(id)) return
  edit(category, entityManager, builder, (patches) => patches.add('categoryMembers', id))
}

export function removeCategoryMember(
  category: PaperItemModel,
  entityManager: EntityManager,
  id: string,
  builder?: PatchBuilder<PaperItemAttributes>,
): void {
  if (!category.getCategoryMembers().includes(id)) return
  edit(category, entityManager, builder, (patches) => patches.removeByValue('categoryMembers', id))
}

/** Takes an item that is gone out of its category, which goes too when it was the last one. */
export function cleanUpRemovedPaperItem(item: PaperItemModel, entityManager: EntityManager): void {
  const category = entityManager
    .getCollection('PAPER_ITEM')
    .find((each) => each.getType() === 'category' && each.getCategoryMembers().includes(item.id))
  if (!category) return
  category.removeCategoryMember(entityManager, item.id)
  if (category.getCategoryMembers().length === 0)
    category.updateProperty(entityManager, 'deleted', true)
}
