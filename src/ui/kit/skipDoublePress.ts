import type { GestureResponderEvent, ViewProps } from 'react-native'

/** So close in time and place, two presses are one double press. */
const SHORTLY = 400
const NEARBY = 24

let uncoveredAt = Number.NEGATIVE_INFINITY
let last = { x: 0, y: 0, madeAt: Number.NEGATIVE_INFINITY, heardAt: Number.NEGATIVE_INFINITY }

/** For what comes or goes: whatever is then under the finger misses the second half of a double press. */
export function skipDoublePress(): void {
  uncoveredAt = performance.now()
}

/** For the gestures of a canvas, which hear of each press: whether this may be such a second half. */
export const mayBeSecondHalf = (): boolean => performance.now() - uncoveredAt < SHORTLY

function takesPress({ nativeEvent }: GestureResponderEvent): boolean {
  const { pageX: x, pageY: y, timestamp } = nativeEvent
  const before = last
  // A busy device hears of a press long after it was made.
  last = { x, y, madeAt: timestamp, heardAt: performance.now() }
  const isSecondHalf =
    last.madeAt - before.madeAt < SHORTLY && Math.hypot(x - before.x, y - before.y) < NEARBY
  return isSecondHalf && uncoveredAt >= before.heardAt
}

/** What the view around the app needs for that. */
export const pressGuard: ViewProps = { onStartShouldSetResponderCapture: takesPress }
