import type { GestureResponderEvent, ViewProps } from 'react-native'

/** So close in time and place, two presses are one double press. */
const SHORTLY = 400
const NEARBY = 24

let uncoveredAt = Number.NEGATIVE_INFINITY
let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY }

/** For what comes or goes: whatever is then under the finger misses the second half of a double press. */
export function skipDoublePress(): void {
  uncoveredAt = performance.now()
}

function takesPress({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent): boolean {
  const before = last
  last = { x, y, at: performance.now() }
  const isSecondHalf =
    last.at - before.at < SHORTLY && Math.hypot(x - before.x, y - before.y) < NEARBY
  return isSecondHalf && uncoveredAt >= before.at
}

/** What the view around the app needs for that. */
export const pressGuard: ViewProps = { onStartShouldSetResponderCapture: takesPress }
