import { useWindowDimensions } from 'react-native'

/** Nobody makes out a smaller one. */
const LEAST = 48

/**
 * A picture gives way to what is said and can be pressed in a low window, such as that of a phone held
 * sideways: `taken` is how much of the window's height all else needs.
 */
export function usePictureHeight(height: number, taken: number): number {
  const left = useWindowDimensions().height - taken
  return left < LEAST ? 0 : Math.min(height, left)
}
