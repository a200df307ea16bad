import { useEffect } from 'react'
import type { ScreenNavigation } from '../kit/screen/navigation'
import { whenFocused } from './whenFocused'

/**
 * Leaves a screen once, when what it shows has gone. Screens that lie above it stay: the user may be
 * writing there.
 */
export function useLeaveGone(
  isGone: boolean,
  navigation: Pick<ScreenNavigation, 'isFocused' | 'onFocus'>,
  leave: () => void,
): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it goes
  useEffect(() => {
    if (isGone) return whenFocused(navigation, leave)
  }, [isGone])
}
