import { useCallback, useEffect, useState } from 'react'
import { isFailure } from '../../../api/isFailure'
import type { ApiResponse } from '../../../api/types'
import { Analytics } from '../../../entities/Analytics'
import type { EntityManager } from '../../../entities/EntityManager'
import { isMapLoaded } from '../../../models/maps/loadMap'
import { useEntityManager } from '../../../ui/base/useEntityManager'

/** "locked" maps are public, and ask visitors for a password. */
type MapState = 'loading' | 'ready' | 'locked' | 'missing' | 'failed'

const isLocked = ({ body }: ApiResponse): boolean => {
  const refusal = body as {
    error?: { results?: Record<string, { reason?: string } | undefined> }
  } | null
  const reason = refusal?.error?.results?.['paper/read']?.reason
  return reason === 'PUBLIC_PAPER_PASSWORD_PROTECTED'
}

/** Fetches the map with its branches, unless the device holds them. */
export function useLoadedMap(id: string): [state: MapState, retry: () => void] {
  const entityManager = useEntityManager()
  const [state, setState] = useState<MapState>(() =>
    isMapLoaded(id, entityManager) ? 'ready' : 'loading',
  )
  useEffect(() => {
    if (state !== 'loading') return
    let isOpen = true
    load(id, entityManager, (end) => isOpen && setState(end))
    // An answer that comes later is of use the next time.
    return () => {
      isOpen = false
    }
  }, [id, entityManager, state])
  return [state, useCallback(() => setState('loading'), [])]
}

function load(id: string, entityManager: EntityManager, onEnd: (state: MapState) => void): void {
  entityManager.retrieveEntity({
    type: 'PAPER',
    id,
    force: true,
    success: (paper) => {
      entityManager.setPaperLoaded(paper, true)
      onEnd('ready')
    },
    error: (response) => {
      if (isLocked(response)) return onEnd('locked')
      Analytics.trackScreenView('Paper/:paperId/404')
      onEnd(isFailure(response) ? 'failed' : 'missing')
    },
  })
}
