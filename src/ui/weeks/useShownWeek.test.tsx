import { act, renderHook } from '@testing-library/react-native'
import { useShownWeek } from './useShownWeek'
import { getWeek, toDay } from './weeks'

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

afterEach(() => jest.useRealTimers())

/** Opens a week on a Sunday, lets time pass, and gives the weeks that were shown then: their place and Monday. */
function watch(sunday: Date, position: number, pass: (() => void)[]): string[] {
  jest.useFakeTimers({ now: sunday })
  const { result, unmount } = renderHook(useShownWeek)
  act(() => result.current.setRelativePosition(position))
  const shown = pass.map((step) => {
    act(step)
    const { relativeStart, relativePosition } = result.current
    const monday = toDay(getWeek(relativeStart, relativePosition).start)
    return `${relativePosition} ${monday.slice('2024-'.length)}`
  })
  unmount()
  return shown
}

const wait = (time: number) => () => jest.advanceTimersByTime(time)

/** The timers of a phone sleep too. */
const sleep = (time: number) => () => {
  jest.setSystemTime(Date.now() + time)
  jest.advanceTimersByTime(MINUTE)
}

const midnights = [wait(20 * MINUTE), wait(DAY), wait(7 * DAY)]

// In the hours before, clocks have been put forward in most of Europe.
test.each([
  ['the present week goes on', 0, midnights, ['0 04-01', '0 04-01', '0 04-08']],
  ['the next week stays until it is over', 1, midnights, ['0 04-01', '0 04-01', '0 04-08']],
  ['a later week stays', 3, midnights, ['2 04-15', '2 04-15', '1 04-15']],
  ['a week that is over stays', -1, midnights, ['-2 03-18', '-2 03-18', '-3 03-18']],
  ['the present week goes on after ten days of sleep', 0, [sleep(10 * DAY)], ['0 04-08']],
  ['another week stays over ten days of sleep', 1, [sleep(10 * DAY)], ['-1 04-01']],
])('%s', (_, position, pass, expected) => {
  expect(watch(new Date(2024, 2, 31, 23, 50), position, pass)).toEqual(expected)
})
