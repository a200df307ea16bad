import { useEffect, useRef } from 'react'
import { backButton } from '../../platform/backButton'
import type { ScreenNavigation } from '../../ui/kit/navigation'

/**
 * While active, takes every press of the back button for this screen. A press belongs to the screen
 * on top, so it goes on as usual while another one covers this.
 */
export function useScreenBackButton(
  navigation: Pick<ScreenNavigation, 'isFocused'>,
  isActive: boolean,
  onBack: () => void,
): void {
  const latest = useRef(onBack)
  latest.current = onBack
  useEffect(() => {
    if (!isActive) return
    return backButton.addListener(() => {
      if (!navigation.isFocused()) return false
      latest.current()
      return true
    })
  }, [isActive, navigation])
}
