import type { GestureResponderEvent } from 'react-native'
import { isMeantFor, pressGuard, skipDoublePress } from './skipDoublePress'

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

test('the second half of a double press is for nobody but the control that took the first one', () => {
  const take = (wait: number, control: string) => {
    jest.advanceTimersByTime(wait)
    press(100)
    return isMeantFor(control)
  }
  expect(take(5000, 'remove')).toBe(true)
  // The next row has moved up; whoever is impatient hits it twice.
  expect([take(200, 'next'), take(200, 'next')]).toEqual([false, false])
  expect(take(600, 'next')).toBe(true)
  expect(take(200, 'next')).toBe(true)
  // The keyboard and screen readers press without a touch.
  expect(isMeantFor('other')).toBe(true)
})
