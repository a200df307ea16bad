/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { DateUtils } from '../../../i18n/DateUtils'
import { i18n } from '../../../i18n/i18n'
import { getDueState } from './dueState'

declare const setTimeZone: (zone: string) => void

afterEach(() => jest.useRealTimers())

const wholeDay = (month: number, day: number) => ({
  date: new Date(Date.UTC(2024, month, day)).toISOString(),
  hasTime: false,
})

// The clocks change on the second day.
describe.each([
  ['America/New_York', 2, 10],
  ['Asia/Kolkata', 5, 1],
  ['Pacific/Auckland', 8, 29],
])('in %s', (zone, month, day) => {
  beforeAll(() => setTimeZone(zone))

  test.each([
    [day - 1, 23, 50],
    [day, 0, 5],
    [day, 12, 0],
    [day, 23, 50],
    [day + 1, 0, 5],
  ])('a whole day is today as long as it reads so: on day %i at %i:%i', (today, hour, minute) => {
    jest.useFakeTimers({ now: new Date(2024, month, today, hour, minute) })
    const states = [-1, 0, 1].map((days) => getDueState(wholeDay(month, today + days)))
    expect(states).toEqual(['overdue', 'today', 'later'])
    expect(DateUtils.formatUserDate(i18n.t, wholeDay(month, today))).toBe('Today')
  })

  test('a time is over once it has passed', () => {
    const now = new Date(2024, month, day, 12)
    const getState = (days: number, hour: number) =>
      getDueState(
        { date: new Date(2024, month, day + days, hour).toISOString(), hasTime: true },
        now,
      )
    const states = [getState(-1, 23), getState(0, 11), getState(0, 12), getState(0, 23)]
    expect([...states, getState(1, 0)]).toEqual(['overdue', 'overdue', 'today', 'today', 'later'])
  })
})
