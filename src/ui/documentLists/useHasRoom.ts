import { useWindowDimensions } from 'react-native'
import { width } from '../kit/tokens'

/** Whether the bar of a list is wider than its pickers need. */
export const useHasRoom = (): boolean => useWindowDimensions().width >= width.tablet
