import { Alarm } from './Alarm'

const HOUR = 3_600_000

afterEach(() => jest.useRealTimers())

test('what falls due while the machine sleeps is done soon after it has woken up', () => {
  jest.useFakeTimers({ now: 0 })
  const clock = { now: () => Date.now(), timestamp: () => '' }
  const dueAt = 2 * HOUR
  const work = jest.fn(() => (clock.now() < dueAt ? dueAt : Number.POSITIVE_INFINITY))
  new Alarm(clock, work, () => {}).run()
  jest.advanceTimersByTime(HOUR)
  expect(work).toHaveBeenCalledTimes(1)
  // Timers stand still meanwhile.
  jest.setSystemTime(3 * HOUR)
  jest.advanceTimersByTime(60_000)
  expect(work).toHaveBeenCalledTimes(2)
})
