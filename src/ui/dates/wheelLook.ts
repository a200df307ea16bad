import { Easing } from 'react-native-reanimated'
import { scale } from '../kit/scale'

/** Five entries are seen at a time. */
export const WHEEL_HEIGHT = scale(150)
export const WHEEL_ROW = WHEEL_HEIGHT / 5

export const slowDown = Easing.out(Easing.cubic)
