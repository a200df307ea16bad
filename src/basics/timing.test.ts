import { debounce, limitRate, throttle } from './timing'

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

test('runs at once and then at a steady rate, the last time with the newest arguments', () => {
  const run = jest.fn()
  const limited = limitRate(run, 200)
  for (let call = 0; call < 10; call += 1) limited(call)
  expect(run.mock.calls).toEqual([[0]])
  jest.advanceTimersByTime(200)
  expect(run.mock.calls).toEqual([[0], [9]])
  limited(10)
  jest.advanceTimersByTime(199)
  expect(run).toHaveBeenCalledTimes(2)
  limited.cancel()
  limited(11)
  expect(run).toHaveBeenLastCalledWith(11)
})
