import type { ViewStyle } from 'react-native'

/** An empty list would leave a browser with the transform that it has from elsewhere. */
export const unmoved: ViewStyle = { transform: 'none' }
