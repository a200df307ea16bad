import { useEffect, useState } from 'react'
import { device } from '../../../platform/device'
import { lockLandscape, lockPortrait } from '../../../platform/orientation'
import type { ScreenNavigation } from '../../../ui/kit/navigation'

/** Lets the user turn the screen of a phone, which is upright again on every other screen. */
export function useLandscape(navigation: Pick<ScreenNavigation, 'onBlur'>) {
  const [isLandscape, setIsLandscape] = useState(false)
  useEffect(() => {
    if (!isLandscape || device.isTablet) return
    lockLandscape()
    const end = navigation.onBlur(() => setIsLandscape(false))
    return () => {
      end()
      lockPortrait()
    }
  }, [isLandscape, navigation])
  return { isLandscape, turn: () => setIsLandscape((last) => !last) }
}
