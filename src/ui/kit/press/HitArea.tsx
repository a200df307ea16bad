import type { Insets } from 'react-native'

/** How far beyond a touchable area a touch still counts. Phones know that by themselves. */
export const HitArea = (_: { slop: number | Insets }) => null
