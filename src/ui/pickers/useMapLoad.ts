import { useRef, useState } from 'react'
import { isMapLoaded, loadMap } from '../../models/maps/loadMap'
import { useEntityManager } from '../base/useEntityManager'

/** How a load has ended; "dropped" when another one has taken its place. */
type Outcome = 'held' | 'failed' | 'dropped'

/** Loads one map at a time, and goes on with it when the view has gone. */
export function useMapLoad() {
  const entityManager = useEntityManager()
  const [isLoading, setIsLoading] = useState(false)
  const request = useRef<AbortController>(undefined)

  /** Without a map it only ends the load before it. */
  const load = async (id: string | null): Promise<Outcome> => {
    request.current?.abort()
    const own = new AbortController()
    request.current = own
    const isMissing = id !== null && !isMapLoaded(id, entityManager)
    setIsLoading(isMissing)
    if (!isMissing) return 'held'
    const outcome = await loadMap(id, entityManager, own.signal).then(
      () => 'held' as const,
      () => 'failed' as const,
    )
    if (own.signal.aborted) return 'dropped'
    setIsLoading(false)
    return outcome
  }
  return { isLoading, load }
}
