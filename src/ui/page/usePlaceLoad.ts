import { useEffect, useEffectEvent, useState } from 'react'
import { isFailure } from '../../api/isFailure'
import { useWhenOnline } from '../kit/useWhenOnline'

/** What `MissingPlace` needs to know. */
export interface PlaceLoad {
  isLoading: boolean
  hasFailed: boolean
  onRetry: () => void
}

/**
 * Loads what the device lacks of what a screen shows, and again when the network is back. What fails
 * leaves the screen with what the device holds.
 */
export function usePlaceLoad(
  load: (signal: AbortSignal) => Promise<void>,
  isHeld = () => false,
): PlaceLoad {
  const [isLoading, setIsLoading] = useState(() => !isHeld())
  const [hasFailed, setHasFailed] = useState(false)
  const onRetry = () => setIsLoading(true)
  useWhenOnline(() => isHeld() || onRetry())
  const begin = useEffectEvent(load)
  useEffect(() => {
    if (!isLoading) return
    const request = new AbortController()
    const end = (answer: unknown) => {
      if (request.signal.aborted) return
      setHasFailed(isFailure(answer))
      setIsLoading(false)
    }
    begin(request.signal).then(end, end)
    return () => request.abort()
  }, [isLoading])
  return { isLoading, hasFailed, onRetry }
}
