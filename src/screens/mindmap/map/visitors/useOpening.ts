import { useEffect, useEffectEvent } from 'react'
import { isRefusal } from '../../../../api/isRefusal'
import type { ApiResponse } from '../../../../api/types'
import { loadMap } from '../../../../models/maps/loadMap'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import { asksForPassword } from '../useLoadedMap'

const AGAIN = 5000

/**
 * Calls back when a public map doesn't ask for a password any more: it is open to everybody, or to nobody. Those who
 * are asked hold nothing of the map, so the service doesn't tell them.
 */
export function useOpening(paperId: string, onAnswer: (isOpen: boolean) => void): void {
  const entityManager = useEntityManager()
  const answer = useEffectEvent(onAnswer)
  useEffect(() => {
    const request = new AbortController()
    let timer: ReturnType<typeof setTimeout>
    const goOn = (response?: ApiResponse) => {
      if (request.signal.aborted) return
      if (!response) answer(true)
      else if (isRefusal(response) && !asksForPassword(response)) answer(false)
      else wait()
    }
    const ask = () => loadMap(paperId, entityManager, request.signal).then(() => goOn(), goOn)
    const wait = () => {
      timer = setTimeout(ask, AGAIN)
    }
    wait()
    return () => {
      clearTimeout(timer)
      request.abort()
    }
  }, [paperId, entityManager])
}
