import { debounce, throttle } from './timing'

beforeEach(() => jest.useFakeTimers())

test.each([
  ['after the last call of a burst', debounce, 3000],
  ['after the first call of a burst', throttle, 2000],
])('runs once, %s, with the last arguments', (_, delay, due) => {
  const run = jest.fn()
  const delayed = delay(run, 2000)
  delayed('first')
  jest.advanceTimersByTime(1000)
  delayed('last')
  jest.advanceTimersByTime(due - 1001)
  expect(run).not.toHaveBeenCalled()
  jest.advanceTimersByTime(1)
  expect(run.mock.calls).toEqual([['last']])

  delayed('cancelled')
  delayed.cancel()
  jest.advanceTimersByTime(5000)
  expect(run).toHaveBeenCalledTimes(1)
})
