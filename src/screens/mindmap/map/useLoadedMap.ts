import type { ApiResponse } from '../../../api/types'
import { Analytics } from '../../../entities/Analytics'
import { isMapLoaded, loadMap } from '../../../models/maps/loadMap'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { type Load, useLoad } from '../../../ui/kit/useLoad'

interface MapLoad extends Load {
  /** The map is public, and asks visitors for a password. */
  isLocked: boolean
}

export function asksForPassword(answer: unknown): boolean {
  const { body } = (answer ?? {}) as Partial<ApiResponse>
  const refusal = body as {
    error?: { results?: Record<string, { reason?: string } | undefined> }
  } | null
  const reason = refusal?.error?.results?.['paper/read']?.reason
  return reason === 'PUBLIC_PAPER_PASSWORD_PROTECTED'
}

/** Fetches the map with its branches, unless the device holds them. */
export function useLoadedMap(id: string): MapLoad {
  const entityManager = useEntityManager()
  // An answer that comes after the screen has been left is of use the next time.
  const fetchMap = async () => {
    try {
      await loadMap(id, entityManager)
    } catch (answer) {
      if (!asksForPassword(answer)) Analytics.trackScreenView('Paper/:paperId/404')
      throw answer
    }
  }
  const load = useLoad(fetchMap, { isHeld: () => isMapLoaded(id, entityManager) })
  return { ...load, isLocked: !load.isLoading && asksForPassword(load.error) }
}
