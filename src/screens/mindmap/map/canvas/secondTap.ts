import type { GestureResponderEvent } from 'react-native'
import { isSecondHalf } from '../../../../ui/kit/press/skipDoublePress'

/** How far from each other the halves of a double tap may be, in pixels. */
export const NEARBY = 24

/** And how long, from touch to touch. */
const SHORTLY = 400

let first = { pageX: 0, pageY: 0, timestamp: Number.NEGATIVE_INFINITY }

/** For the map, which hears of each touch and takes none. */
export function noteMapTouch({ nativeEvent }: GestureResponderEvent): boolean {
  const { pageX, pageY, timestamp } = nativeEvent
  first = { pageX, pageY, timestamp }
  return false
}

/** For the tools of a branch: whether they have come under a finger that taps the branch twice. */
export function isSecondTap({ nativeEvent }: GestureResponderEvent): boolean {
  const { pageX, pageY, timestamp } = nativeEvent
  const isNear = Math.hypot(pageX - first.pageX, pageY - first.pageY) < NEARBY
  // After a tap that has folded the branch, the second one is for nothing.
  return isNear && timestamp - first.timestamp < SHORTLY && !isSecondHalf()
}
