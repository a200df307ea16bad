import type { GestureResponderEvent } from 'react-native'
import { pressGuard, skipDoublePress } from './skipDoublePress'

beforeAll(() => jest.useFakeTimers())

const press = (pageX: number) =>
  pressGuard.onStartShouldSetResponderCapture?.({
    nativeEvent: { pageX, pageY: 300, timestamp: performance.now() },
  } as GestureResponderEvent)

// How long after the first press and how far from it the second one comes.
test.each([
  ['misses the second half of a double press', 200, 10, true],
  ['takes a press after a pause', 900, 10, false],
  ['takes a quick press somewhere else', 200, 90, false],
])('what a dialog’s button has uncovered %s', (_, wait, distance, isMissed) => {
  jest.advanceTimersByTime(5000)
  expect(press(100)).toBe(false)
  skipDoublePress()
  jest.advanceTimersByTime(wait)
  expect(press(100 + distance)).toBe(isMissed)
  // Nothing has closed since then.
  expect(press(100 + distance)).toBe(false)
})
