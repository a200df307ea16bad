import { leadingDebounce } from './leadingDebounce'

test('a second press that was made during the work of the first one is dropped, however long that took', () => {
  jest.useFakeTimers()
  let count = 0
  const press = leadingDebounce(() => {
    count += 1
    jest.advanceTimersByTime(800)
  }, 500)
  press()
  press()
  expect(count).toBe(1)
  jest.advanceTimersByTime(500)
  press()
  expect(count).toBe(2)
})
