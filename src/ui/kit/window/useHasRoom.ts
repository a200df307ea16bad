import { Platform, useWindowDimensions } from 'react-native'
import { useIsWide } from './useIsWide'

/** Lower windows have no room around a form. */
const HIGH = 600

/** Whether the window is much larger than a form or a list. A keyboard on the screen changes nothing. */
export function useHasRoom(): boolean {
  const { height } = useWindowDimensions()
  // In browsers the height is without what the keyboard covers.
  const whole = Platform.OS === 'web' ? document.documentElement.clientHeight : height
  return useIsWide() && whole >= HIGH
}
