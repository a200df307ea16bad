import { useEffect, useEffectEvent } from 'react'
import { useScreenEvents } from '../kit/screen/screen'

/** Calls back when the list is to go to its top, as when the user presses the tab that they are on. */
export function useScrollToTop(scroll: () => void): void {
  const screen = useScreenEvents()
  const follow = useEffectEvent(scroll)
  useEffect(() => {
    screen.addListener('list:scrollToTop', follow)
    return () => screen.removeListener('list:scrollToTop', follow)
  }, [screen])
}
