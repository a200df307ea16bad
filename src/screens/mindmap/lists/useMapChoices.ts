import { useState } from 'react'
import type { DocumentView } from '../../../ui/documents/lists/documentViews'
import type { ListChoices } from '../../../ui/documents/lists/useListChoices'
import { changeView, type MapChoice } from './mapLists'

const USUAL: MapChoice = { view: 'ACTIVE', sortBy: 'custom', sortDirection: 'asc' }

/** What the user wants to see in the list of mind maps, until the screen is left. */
export function useMapChoices(firstView: DocumentView): ListChoices {
  const [choice, setChoice] = useState(() => changeView(USUAL, firstView))
  return {
    ...choice,
    onChangeView: (view) => setChoice((now) => changeView(now, view)),
    onChangeSortBy: (sortBy) => setChoice((now) => ({ ...now, sortBy })),
    onToggleDirection: () =>
      setChoice((now) => ({ ...now, sortDirection: now.sortDirection === 'asc' ? 'desc' : 'asc' })),
  }
}
