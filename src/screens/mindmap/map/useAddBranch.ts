import { useState } from 'react'
import type { EntityManager } from '../../../entities/EntityManager'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { addBranch } from '../addBranch'
import type { AddSide } from './PaperMiniMap'

interface Place {
  itemId: string
  side?: AddSide
  isBox?: boolean
}

interface Options {
  paper: PaperModel
  entityManager: EntityManager
  /** Called with the id before the branch is there. */
  onAdd: (id: string) => void
}

/** Adds a branch beside another one once its name is known. */
export function useAddBranch({ paper, entityManager, onAdd }: Options) {
  const [place, setPlace] = useState<Place | null>(null)
  const add = (result?: { text: string }): void => {
    setPlace(null)
    // Meanwhile the branch may have gone, and the right to add others to it.
    const item = entityManager.getCollection('PAPER_ITEM').get(place?.itemId)
    const isSibling = place?.side === 'sibling'
    const parent = isSibling ? item?.getParentModel(entityManager) : item
    if (!result || !parent || !paper.checkPermission('paper/paperItem/create')) return
    const side = place?.side === 'sibling' ? undefined : place?.side
    const after = isSibling ? item : undefined
    addBranch(entityManager, parent, { ...result, side, after, isBox: place?.isBox, onId: onAdd })
  }
  return {
    isAsking: place !== null,
    ask: (itemId: string, side?: AddSide, isBox?: boolean) => setPlace({ itemId, side, isBox }),
    add,
  }
}
