import type { ViewStyle } from 'react-native'

/** For views without a transform of their own. Phones can't read 'none' where a view glides. */
export const unmoved: ViewStyle = { transform: [] }
