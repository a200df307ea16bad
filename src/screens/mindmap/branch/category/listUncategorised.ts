import type { EntityManager } from '../../../../entities/EntityManager'
import type { PaperItemModel } from '../../../../models/maps/PaperItemModel'

/** The branches of a map that are in no category, the oldest first. */
export function listUncategorised(paperId: string, entityManager: EntityManager): PaperItemModel[] {
  const items = entityManager.getCollection('PAPER_ITEM').filterByPaperId(paperId)
  const members = new Set(
    items.filterByType('category').models.flatMap((category) => category.getCategoryMembers()),
  )
  const branches = items.filterByTypes(['node', 'mainidea']).models
  return branches.filter(({ id }) => !members.has(id))
}
