import { useState } from 'react'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { showSnackbar } from '../../../ui/kit/messages/snackbar'
import { mayEditMap } from '../../../ui/rights/mapRights'
import type { Surroundings } from '../../../ui/rights/taskRights'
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
  // The name that had no place any more: the next one begins with it.
  const [text, setText] = useState('')
  const add = (result?: { text: string }): void => {
    setPlace(null)
    setText('')
    // Meanwhile the branch may have gone, and the right to add others to it.
    const item = entityManager.getCollection('PAPER_ITEM').get(place?.itemId)
    const isSibling = place?.side === 'sibling'
    const parent = isSibling ? item?.getParentModel(entityManager) : item
    if (!result) return
    if (!parent) showSnackbar({ text: t('Somebody has deleted this branch.') })
    if (!parent || !mayEditMap(paper, 'paperItem/create', surroundings)) {
      setText(result.text)
      return
    }
    const side = place?.side === 'sibling' ? undefined : place?.side
    const after = isSibling ? item : undefined
    addBranch(entityManager, parent, { ...result, side, after, isBox: place?.isBox, onId: onAdd })
  }
  return {
    isAsking: place !== null,
    text,
    ask: (itemId: string, side?: AddSide, isBox?: boolean) => setPlace({ itemId, side, isBox }),
    add,
  }
}
