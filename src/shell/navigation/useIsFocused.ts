import { useCallback, useSyncExternalStore } from 'react'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'

/** Whether the screen is on top of the others. */
export function useIsFocused(navigation: ScreenNavigation): boolean {
  const follow = useCallback(
    (update: () => void) => {
      const ends = [navigation.onFocus(update), navigation.onBlur(update)]
      return () => {
        for (const end of ends) end()
      }
    },
    [navigation],
  )
  return useSyncExternalStore(follow, () => navigation.isFocused())
}
