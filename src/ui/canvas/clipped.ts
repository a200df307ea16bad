import type { ViewStyle } from 'react-native'

/** For views that show a part of what they hold. */
export const clipped: ViewStyle = { overflow: 'hidden' }
