import type { TextStyle } from 'react-native'

/** A browser gives all lines the direction of the first one. */
export const lineDirections = { unicodeBidi: 'plaintext' } as TextStyle
