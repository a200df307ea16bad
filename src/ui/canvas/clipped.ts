import type { ViewStyle } from 'react-native'

/** For views that show a part of the map. */
export const clipped: ViewStyle = { overflow: 'hidden' }
