import { useWindowDimensions } from 'react-native'
import { width } from '../tokens'

/** Whether the window has room beside things: more than a phone held upright. */
export const useIsWide = (): boolean => useWindowDimensions().width >= width.tablet
