import { use, useEffect, useEffectEvent, useRef } from 'react'
import { readDraft } from '../../app/drafts'
import { ScreenIsOnTop } from '../kit/screen/ScreenOnTop'
import { useUserId } from './useUserId'

/**
 * Other screens may have a field for the same place. Whoever comes back from one on which its text was sent or given
 * up finds it gone here too.
 */
export function useEndedElsewhere(place: string | undefined, end: () => void): void {
  const userId = useUserId()
  const isOnTop = use(ScreenIsOnTop)
  const wasOnTop = useRef(isOnTop)
  const comeBack = useEffectEvent(() => {
    if (place && userId && readDraft(userId, place) === null) end()
  })
  useEffect(() => {
    if (isOnTop && !wasOnTop.current) comeBack()
    wasOnTop.current = isOnTop
  }, [isOnTop])
}
