import { useCallback, useMemo } from 'react'
import type { EntityManager } from '../../../entities/EntityManager'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { useLiveList } from '../../../ui/base/useLiveList'
import type { BranchPlace } from './useBranch'

const TYPES = ['PAPER_ITEM', 'PAPER'] as const

export interface BranchChildren {
  /** Around the branch, beginning at the top; of a category its members, the oldest first. */
  all: readonly PaperItemModel[]
  rightCount: number
}

/** What hangs on an item, or belongs to a category. It stays the same until something moves. */
export function useChildren({ item, paper }: BranchPlace): BranchChildren {
  const read = useCallback(
    (entityManager: EntityManager) => {
      const items = entityManager.getCollection('PAPER_ITEM')
      const isCategory = item.getType() === 'category'
      const children = isCategory
        ? items.filterByIds(item.getCategoryMembers()).filterByPaperId(paper.id)
        : items.filterByParentId(item.id).orderByClockwise(paper.getThemeId())
      const isRight = (child: PaperItemModel) => isCategory || !child.isLeft()
      return [
        { id: 'right', data: children.models.filter(isRight) },
        { id: 'left', data: children.models.filter((child) => !isRight(child)) },
      ]
    },
    [item, paper],
  )
  const sides = useLiveList(TYPES, read)
  return useMemo(
    () => ({ all: sides.flatMap(({ data }) => data), rightCount: sides[0]?.data.length ?? 0 }),
    [sides],
  )
}
