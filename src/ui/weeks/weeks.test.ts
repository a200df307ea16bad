import { strictTranslate as t } from '../../models/testing/strictTranslate'
import { findSwipe } from './findSwipe'
import { getWeek, getWeekLabels, toDay } from './weeks'

// A Wednesday.
const NOW = new Date(2024, 4, 15, 10)

beforeEach(() => jest.useFakeTimers({ now: NOW }))
afterEach(() => jest.useRealTimers())

test.each([
  [0, 'Last Week', 'This Week', 'Next Week'],
  [1, 'This Week', 'Next Week', '27\u00a0May - 2\u00a0Jun'],
  [-1, '29\u00a0Apr - 5\u00a0May', 'Last Week', 'This Week'],
  [2, '20\u00a0May - 26\u00a0May', '27\u00a0May - 2\u00a0Jun', '3\u00a0Jun - 9\u00a0Jun'],
])('the week bar %i weeks from now', (position, previous, shown, next) => {
  const week = getWeek(NOW, position)
  expect(getWeekLabels(t, week)).toEqual({ previous, shown, next, isCurrent: position === 0 })
})

test('weeks begin on Monday, also on a Sunday and where the clock changes', () => {
  // In most zones with summer time, the clock changes on 31 March, in New York on 10 March.
  for (const sunday of [new Date(2024, 2, 10, 23, 50), new Date(2024, 2, 31, 0, 5)]) {
    const { start, end } = getWeek(sunday, 0)
    expect([start.day(), start.hour(), end.day(), end.hour()]).toEqual([1, 0, 0, 23])
    const days = (toDay(end) > toDay(start) && getWeek(sunday, 1).start.diff(start, 'day')) || 0
    expect(days).toBe(7)
  }
})

test.each([
  ['20 % to 60 %', 0.2, 0.6, 'RIGHT'],
  ['10 % to 45 %', 0.1, 0.45, null],
  ['70 % to 20 %', 0.7, 0.2, 'LEFT'],
  ['40 % to 60 %', 0.4, 0.6, null],
])('a swipe from %s of the window', (_name, from, to, expected) => {
  const [x0, moveX] = [from * 1000, to * 1000]
  expect(findSwipe({ x0, moveX, dx: moveX - x0, dy: 0 }, 1000)).toBe(expected)
})
