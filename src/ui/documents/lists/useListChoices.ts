import { useState } from 'react'
import type { SortChoice, SortOption } from '../../../models/documents/documentOrders'
import type { DocumentView } from './documentViews'

export interface ListChoices extends SortChoice {
  view: DocumentView
  onChangeView: (view: DocumentView) => void
  onChangeSortBy: (sortBy: SortOption) => void
  onToggleDirection: () => void
}

const FIRST_ORDERS: Readonly<Record<DocumentView, SortChoice>> = {
  ACTIVE: { sortBy: 'custom', sortDirection: 'asc' },
  ARCHIVED: { sortBy: 'alphabetical', sortDirection: 'asc' },
  TEMPLATES: { sortBy: 'alphabetical', sortDirection: 'asc' },
}

/** What the user wants to see in a list. Each view keeps its own order until the screen is left. */
export function useListChoices(): ListChoices {
  const [view, onChangeView] = useState<DocumentView>('ACTIVE')
  const [orders, setOrders] = useState(FIRST_ORDERS)
  const order = orders[view]
  const setOrder = (changed: SortChoice) => setOrders({ ...orders, [view]: changed })
  return {
    ...order,
    view,
    onChangeView,
    onChangeSortBy: (sortBy) => {
      if (sortBy !== order.sortBy) setOrder({ sortBy, sortDirection: 'asc' })
    },
    onToggleDirection: () =>
      setOrder({ ...order, sortDirection: order.sortDirection === 'asc' ? 'desc' : 'asc' }),
  }
}
