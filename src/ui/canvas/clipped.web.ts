import type { ViewStyle } from 'react-native'

/** What is only hidden, a browser scrolls into view when it gets the focus, and the map with it. */
export const clipped = { overflow: 'clip' } as unknown as ViewStyle
