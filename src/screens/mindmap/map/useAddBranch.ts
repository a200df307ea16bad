import { useEffect, useState } from 'react'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { offerText } from '../../../models/words/offerText'
import { findHeld } from '../../../ui/base/findHeld'
import { whenGone } from '../../../ui/base/whenGone'
import { showSnackbar } from '../../../ui/kit/messages/snackbar'
import { mayEditMap } from '../../../ui/rights/mapRights'
import type { Surroundings } from '../../../ui/rights/taskRights'
import { offerLeftTexts } from '../../../ui/words/offerLeftTexts'
import { addBranch } from '../addBranch'
import type { AddSide } from './PaperMiniMap'

interface Place {
  itemId: string
  side?: AddSide
  isBox?: boolean
}

interface Options {
  paper: PaperModel
  surroundings: Surroundings
  /** Called with the id before the branch is there. */
  onAdd: (id: string) => void
}

/** Adds a branch beside another one once its name is known. */
export function useAddBranch({ paper, surroundings, onAdd }: Options) {
  const { entityManager, t } = surroundings
  const [place, setPlace] = useState<Place | null>(null)
  const isSibling = place?.side === 'sibling'
  const find = () => entityManager.getCollection('PAPER_ITEM').get(place?.itemId)
  const tellOfDeletion = () => showSnackbar({ text: t('Somebody has deleted this branch.') })
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each place
  useEffect(() => {
    const item = find()
    if (!item) return
    return whenGone(item, entityManager, () => {
      offerLeftTexts(item, entityManager)
      setPlace(null)
      if (findHeld(paper, entityManager)) tellOfDeletion()
    })
  }, [place, entityManager])

  const add = (result?: { text: string }): void => {
    setPlace(null)
    if (!result) return
    // Meanwhile the branch may have gone, and the right to add others to it.
    const item = find()
    const parent = isSibling ? item?.getParentModel(entityManager) : item
    if (!parent) tellOfDeletion()
    if (!parent || !mayEditMap(paper, 'paperItem/create', surroundings)) {
      offerText(result.text)
      return
    }
    const side = place?.side === 'sibling' ? undefined : place?.side
    const after = isSibling ? item : undefined
    addBranch(entityManager, parent, { ...result, side, after, isBox: place?.isBox, onId: onAdd })
  }
  return {
    isAsking: place !== null,
    /** What is typed for a child of a branch also waits on that branch's page. */
    keepAs: `${isSibling ? 'sibling' : 'branch'}:${place?.itemId}`,
    ask: (itemId: string, side?: AddSide, isBox?: boolean) => setPlace({ itemId, side, isBox }),
    add,
  }
}
