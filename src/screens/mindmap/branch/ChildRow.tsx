import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { BranchRow, type BranchRowProps } from '../../../ui/branches/BranchRow'
import { hasBranchRight } from '../../../ui/rights/branchRights'

/** A child, with the number of its own children; a member of a category, with what takes it out. */
export function ChildRow({ paperItem, ...row }: BranchRowProps) {
  const entityManager = useEntityManager()
  const items = entityManager.getCollection('PAPER_ITEM')
  const numberOfChildren = useEntityValue(
    items,
    'add remove change:parentId',
    () => items.getChildren(paperItem.id).length,
  )
  const isMember = row.isInCategoryMemberList
  return (
    <BranchRow
      paperItem={paperItem}
      numberOfChildren={numberOfChildren}
      disabled={isMember && !hasBranchRight(paperItem, 'update/categoryId', entityManager)}
      {...row}
    />
  )
}
