import { useEffect, useState } from 'react'
import { device } from '../../platform/device'
import { lockLandscape, lockPortrait } from '../../platform/orientation'
import { skipDoublePress } from '../kit/press/skipDoublePress'

/** Gives a canvas the whole screen, which phones turn for it as long as it is on top. */
export function useFullscreen(isFocused: boolean): [boolean, () => void] {
  const [isFull, setIsFull] = useState(false)
  const isTurned = isFull && isFocused && !device.isTablet
  useEffect(() => {
    if (!isTurned) return
    lockLandscape()
    return lockPortrait
  }, [isTurned])
  const toggle = () => {
    // The canvas comes to where the button was.
    skipDoublePress()
    setIsFull(!isFull)
  }
  return [isFull, toggle]
}
