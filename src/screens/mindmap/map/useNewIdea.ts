import { useState } from 'react'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { hasBranchRight } from '../../../ui/rights/branchRights'

/** Whoever opens an empty map, and may write to it, is asked first how its central idea looks. */
export function useNewIdea(paper: PaperModel, idea: PaperItemModel) {
  const entityManager = useEntityManager()
  const [isAsking, setIsAsking] = useState(
    () =>
      !paper.isArchived() &&
      idea.getChildModels(entityManager).length === 0 &&
      hasBranchRight(idea, 'update/boxShape', entityManager),
  )
  return { isAsking, close: () => setIsAsking(false) }
}
