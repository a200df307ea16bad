/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { readDay } from './calendar'
import { readTimeOfDay } from './clockTime'
import {
  buildPickedDate,
  type PickedDate,
  readDateParts,
  removePicked,
} from './dateTimeDialogValue'
import { type DateView, removeShown, startFrom } from './dateTimeModalValue'
import { listDateWheels, turnDay, turnMonth, turnYear } from './dateWheels'
import { layOutDateWheels } from './dateWheels2'
import { readTimeLabels, turnHalf, turnHour, turnMinute } from './timeWheels'
import { layOutTimeWheels } from './timeWheels2'

declare const setTimeZone: (zone: string) => void

/** A date in local time, as `2028-01-31 09:30`. */
const at = (text: string): Date =>
  new Date(text.replace(' ', 'T') + (text.length > 10 ? '' : 'T00:00'))

const show = (date: Date | null | undefined) => date?.toLocaleString('sv-SE').slice(0, 16)

/** In March 2028. */
const march = (text: string) => at(`2028-03-${text}`)

const describeMarch = ({ date, hasTime }: PickedDate): string =>
  `${show(date)?.slice(8)}${hasTime ? ' timed' : ''}`

const day = (text: string) => readDay(at(text))

describe.each(['America/Los_Angeles', 'UTC', 'Pacific/Auckland'])('in %s', (zone) => {
  beforeAll(() => setTimeZone(zone))

  test.each<[string, DateView, string, string, string]>([
    ['a date stays what it is', 'DATE', '05', '05 10:03', '05 00:00'],
    ['a time too, between two steps', 'TIME', '05 10:03', '05 15:00', '05 10:03 timed'],
    ['today gets the next step', 'TIME', '05', '05 10:03', '05 10:05 timed'],
    ['or the step that it is', 'TIME', '05', '05 10:15', '05 10:15 timed'],
    ['or the next hour', 'TIME', '05', '05 10:57', '05 11:00 timed'],
    ['but not the next day', 'TIME', '05', '05 23:57', '05 23:55 timed'],
    ['other days get midnight', 'TIME', '06', '05 10:03', '06 00:00 timed'],
  ])('the older dialog opens: %s', (_name, view, date, now, expected) => {
    const initial = { date: march(date), hasTime: date.length > 2 }
    expect(describeMarch(startFrom(initial, view, march(now)))).toBe(expected)
  })

  test.each<[string, () => Date | null, boolean, string]>([
    ['a whole day is the same everywhere', () => new Date(Date.UTC(2028, 2, 5)), false, '05 00:00'],
    ['a time is local, by steps', () => march('05 10:58'), true, '05 11:00 timed'],
    ['the last minutes stay on their day', () => march('05 23:58'), true, '05 23:55 timed'],
    ['no date is now', () => null, true, '08 09:05'],
  ])('the newer dialog gives: %s', (_name, getDate, hasTime, expected) => {
    const parts = readDateParts(getDate(), hasTime, march('08 09:01'))
    expect(describeMarch(buildPickedDate(parts))).toBe(expected)
  })

  test('both remove a date, but only the time of a time', () => {
    const [date, midnight] = [march('05 22:30'), { date: march('05'), hasTime: false }]
    expect(removeShown({ date, hasTime: true }, 'DATE')).toBeNull()
    expect(removeShown({ date, hasTime: true }, 'TIME')).toEqual(midnight)
    expect(removePicked(readDay(date), 'DATE')).toEqual({ date: null, hasTime: false })
    expect(removePicked(readDay(date), 'TIME')).toEqual(midnight)
  })

  test.each<[string, () => Date, string]>([
    ['a short month', () => turnMonth(at('2027-01-31 09:30'), 1, null), '2027-02-28 09:30'],
    ['in a leap year', () => turnMonth(at('2028-01-31 09:30'), 1, null), '2028-02-29 09:30'],
    ['a common year', () => turnYear(at('2028-02-29 09:30'), 2027, null), '2027-02-28 09:30'],
    ['a day', () => turnDay(at('2028-02-29 09:30'), 3), '2028-02-03 09:30'],
    [
      'the month of today',
      () => turnMonth(at('2028-08-03'), 5, day('2028-06-10')),
      '2028-06-10 00:00',
    ],
    [
      'the year of today',
      () => turnYear(at('2030-02-03'), 2028, day('2028-06-10')),
      '2028-06-10 00:00',
    ],
    [
      'a later day of it',
      () => turnYear(at('2030-02-13'), 2028, day('2028-06-10')),
      '2028-06-13 00:00',
    ],
    ['9 in the evening', () => turnHalf(at('2028-03-05 09:30'), 'PM'), '2028-03-05 21:30'],
    ['midnight', () => turnHour(at('2028-03-05 09:30'), '12'), '2028-03-05 00:30'],
    ['noon', () => turnHour(at('2028-03-05 21:30'), '12'), '2028-03-05 12:30'],
    [
      'an hour keeps its own minute',
      () => turnHour(at('2028-03-05 10:03'), '9'),
      '2028-03-05 09:03',
    ],
    ['a step', () => turnMinute(at('2028-03-05 10:03'), '05'), '2028-03-05 10:05'],
    // Shown as 12:00 PM.
    ['what is shown, not 11:58', () => turnHour(at('2028-03-05 11:58'), '1'), '2028-03-05 13:00'],
    ['its half of the day too', () => turnHalf(at('2028-03-05 11:58'), 'AM'), '2028-03-05 00:00'],
  ])('the older wheels turn to %s', (_name, turn, expected) => {
    expect(show(turn())).toBe(expected)
  })
})

test('a time of day is the same on the day that skips it', () => {
  setTimeZone('America/Los_Angeles')
  jest.useFakeTimers({ now: at('2028-03-12 12:00') })
  expect(readTimeOfDay('02:30').format('HH:mm')).toBe('02:30')
  jest.useRealTimers()
})

test.each([
  ['00:00', '12 00 AM'],
  ['10:03', '10 05 AM'],
  ['10:57', '11 00 AM'],
  ['11:58', '12 00 PM'],
  ['12:30', '12 30 PM'],
  ['23:59', '11 55 PM'],
])('a twelve-hour clock shows %s as %s', (time, expected) => {
  expect(Object.values(readTimeLabels(at(`2028-03-05 ${time}`))).join(' ')).toBe(expected)
})

test('the older wheels begin today where past dates are barred', () => {
  const today = day('2028-06-10')
  expect(listDateWheels(at('2028-06-10'), today)).toEqual({
    firstMonth: 5,
    firstDay: 10,
    lastDay: 30,
    firstYear: 2028,
    lastYear: 2128,
  })
  expect(listDateWheels(at('2028-08-01'), today)).toMatchObject({ firstMonth: 5, firstDay: 1 })
  expect(listDateWheels(at('2028-06-10'), null)).toMatchObject({ firstDay: 1, firstYear: 1928 })
})

/** The chosen day, the first month and day that are listed, and the years. */
function describeDays(wanted: string | null, allowPast: boolean): string {
  const nothing = { year: 2030, month: null, day: 1 }
  const laid = layOutDateWheels(wanted ? day(wanted) : nothing, day('2028-06-10'), allowPast)
  const { year, month, firstMonth, days, years } = laid
  const chosen = [year, month + 1, laid.day].join('-')
  return `${chosen}, from ${firstMonth + 1}/${days[0]} to ${days.at(-1)}, ${years[0]} to ${years.at(-1)}`
}

test.each<[string | null, boolean, string]>([
  ['2020-02-29', true, '2020-2-29, from 1/1 to 29, 1920 to 2120'],
  [null, true, '2028-6-10, from 1/1 to 30, 1928 to 2128'],
  ['2020-02-29', false, '2028-6-29, from 6/10 to 30, 2028 to 2128'],
  ['2027-12-31', false, '2028-12-31, from 6/1 to 31, 2028 to 2128'],
  ['2028-06-03', false, '2028-6-10, from 6/10 to 30, 2028 to 2128'],
  ['2030-02-03', false, '2030-2-3, from 1/1 to 28, 2028 to 2130'],
  ['2130-02-03', false, '2130-2-3, from 1/1 to 28, 2030 to 2230'],
])('the newer date wheels for %s, past days allowed: %s', (wanted, allowPast, expected) => {
  expect(describeDays(wanted, allowPast)).toBe(expected)
})

test.each([
  ['2028-06-10 09:50', '14:35', '14:50, from 14:35'],
  ['2028-06-10 14:10', '14:35', '14:35, from 14:35'],
  ['2028-06-10 15:10', '14:35', '15:10, from 14:00'],
  ['2028-06-10 09:10', '14:33', '14:35, from 14:35'],
  ['2028-06-10 09:10', '14:57', '15:10, from 15:00'],
  ['2028-06-10 09:10', '23:58', '23:55, from 23:55'],
  ['2027-01-10 09:10', '14:35', '14:35, from 14:35'],
  ['2028-06-11 09:10', '14:35', '09:10, from 00:00'],
])('past times are barred: %s at %s', (wanted, now, expected) => {
  const date = at(wanted)
  const parts = { ...readDay(date), hour: date.getHours(), minute: date.getMinutes() }
  const laid = layOutTimeWheels(parts, at(`2028-06-10 ${now}`), false)
  const chosen = [laid.hour, laid.minute].map((part) => String(part).padStart(2, '0')).join(':')
  expect(`${chosen}, from ${laid.hours[0]}:${laid.minutes[0]}`).toBe(expected)
})
