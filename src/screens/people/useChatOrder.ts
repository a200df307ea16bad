import { useCallback, useState } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import { updateUserSetting } from '../../models/people/userSettings'
import { useEntityListener } from '../../ui/base/useEntityListener'
import { useEntityManager } from '../../ui/base/useEntityManager'
import type { OverviewOptions } from './overviewList'

type Order = OverviewOptions['sortBy']

/** Other clients once stored numbers: these say nothing. */
function readOrder({ user }: EntityManager): Order | null {
  const stored = user?.getSetting('peopleSortBy') ?? 'recent'
  if (typeof stored === 'number') return null
  return stored === 'recent' ? 'recent' : 'alphabetical'
}

/** The order of the list of chats. It is the same on all of the user's devices. */
export function useChatOrder(): [Order, (order: Order) => void] {
  const entityManager = useEntityManager()
  const [order, setOrder] = useState(() => readOrder(entityManager) ?? 'recent')
  const follow = useCallback(
    () => setOrder((last) => readOrder(entityManager) ?? last),
    [entityManager],
  )
  useEntityListener(entityManager.user, 'change:settings', follow)
  const choose = (chosen: Order) => {
    if (chosen !== order) updateUserSetting('peopleSortBy', chosen, entityManager)
  }
  return [order, choose]
}
