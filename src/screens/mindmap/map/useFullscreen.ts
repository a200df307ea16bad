import { useEffect, useState } from 'react'
import { device } from '../../../platform/device'
import { lockLandscape, lockPortrait } from '../../../platform/orientation'
import type { ScreenNavigation } from '../../../ui/kit/navigation'

/** Gives the map the whole screen, which phones turn for it. */
export function useFullscreen(navigation: ScreenNavigation): [boolean, () => void] {
  const [isFull, setIsFull] = useState(false)
  useEffect(() => {
    if (device.isTablet || !isFull) return
    lockLandscape()
    const ends = [navigation.onBlur(lockPortrait), navigation.onFocus(lockLandscape)]
    return () => {
      for (const end of ends) end()
      lockPortrait()
    }
  }, [isFull, navigation])
  return [isFull, () => setIsFull(!isFull)]
}
