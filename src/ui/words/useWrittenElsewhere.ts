import { use, useEffect, useEffectEvent, useRef } from 'react'
import { readDraft } from '../../basics/disk/drafts'
import { useUserId } from '../base/useUserId'
import { ScreenIsOnTop } from '../kit/screen/ScreenOnTop'

/**
 * Other screens may have a field for the same place. Whoever comes back from one gets what was written last, which is
 * nothing once that was sent or given up.
 */
export function useWrittenElsewhere<T>(
  place: string | undefined,
  take: (kept: T | null) => void,
): void {
  const userId = useUserId()
  const isOnTop = use(ScreenIsOnTop)
  const wasOnTop = useRef(isOnTop)
  const comeBack = useEffectEvent(() => {
    if (place && userId) take(readDraft<T>(userId, place))
  })
  useEffect(() => {
    if (isOnTop && !wasOnTop.current) comeBack()
    wasOnTop.current = isOnTop
  }, [isOnTop])
}
