import type { ViewStyle } from 'react-native'

/**
 * What is only hidden, a browser scrolls into view when it gets the focus or is searched for: a map or a
 * wheel would then show another place than it knows.
 */
export const clipped = { overflow: 'clip' } as unknown as ViewStyle
