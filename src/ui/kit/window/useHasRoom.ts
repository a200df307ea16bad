import { useWindowDimensions } from 'react-native'
import { useIsWide } from './useIsWide'

/** Lower windows have no room around a form. */
const HIGH = 600

/** Whether the window is much larger than a form or a list. */
export function useHasRoom(): boolean {
  const { height } = useWindowDimensions()
  return useIsWide() && height >= HIGH
}
