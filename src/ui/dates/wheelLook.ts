import { Easing } from 'react-native-reanimated'

/** Five entries are seen at a time. */
export const WHEEL_HEIGHT = 150
export const WHEEL_ROW = WHEEL_HEIGHT / 5

export const slowDown = Easing.out(Easing.cubic)
