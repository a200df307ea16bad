import { useEffect, useEffectEvent } from 'react'
import { EventBus } from '../../basics/eventBus'

/** Calls back each time that the network is there again. */
export function useWhenOnline(act: () => void): void {
  const follow = useEffectEvent((state: string) => {
    if (state === 'online') act()
  })
  useEffect(() => {
    EventBus.on('app:network', follow)
    return () => void EventBus.off('app:network', follow)
  }, [])
}
