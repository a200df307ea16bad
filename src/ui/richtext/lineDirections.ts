import type { TextStyle } from 'react-native'

/** Each line reads in the direction of its own script. Phones do that by themselves. */
export const lineDirections: TextStyle = {}
