import { useCallback } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import { useLiveList } from '../base/useLiveList'

// What the pickers of a mind map and a branch offer.

// The user has put them in order.
const MAP_TYPES = ['PAPER', 'USER'] as const

const readMaps = (entityManager: EntityManager) => {
  const { user } = entityManager
  const papers = user ? entityManager.getCollection('PAPER').getActivePapers(user).models : []
  return [{ id: 'papers', data: papers }]
}

const NO_MAPS: readonly PaperModel[] = []

export const useLinkableMaps = (): readonly PaperModel[] =>
  useLiveList(MAP_TYPES, readMaps)[0]?.data ?? NO_MAPS

const BRANCH_TYPES = ['PAPER_ITEM'] as const

const NO_BRANCHES: readonly PaperItemModel[] = []

/** The central idea of a mind map and all that hangs on it. */
export function useLinkableBranches(paperId: string | null): readonly PaperItemModel[] {
  const read = useCallback(
    (entityManager: EntityManager) => {
      if (!paperId) return []
      const branches = entityManager.getCollection('PAPER_ITEM').filterOutOrphansForPaperId(paperId)
      return [{ id: paperId, data: branches.models }]
    },
    [paperId],
  )
  return useLiveList(BRANCH_TYPES, read)[0]?.data ?? NO_BRANCHES
}
