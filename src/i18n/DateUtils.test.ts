/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { ServerTime } from '../basics/serverTime'
import { DateUtils, type UserDate } from './DateUtils'
import { dayjs } from './dayjs'
import { i18n } from './i18n'
import { withinSentence } from './withinSentence'

declare const setTimeZone: (zone: string) => void

const { t } = i18n

const at = (year: number, month: number, day: number, hour = 0, minute = 0, second = 0) =>
  new Date(year, month - 1, day, hour, minute, second)
const timed = (...parts: Parameters<typeof at>): UserDate => ({ date: at(...parts), hasTime: true })
const allDay = (day: string): UserDate => ({ date: `${day}T00:00:00.000Z`, hasTime: false })

const ZONES = ['America/Los_Angeles', 'UTC', 'Europe/Paris', 'Pacific/Auckland']

describe.each(ZONES)('dates in %s', (zone) => {
  beforeAll(() => setTimeZone(zone))
  beforeEach(async () => {
    await i18n.changeLanguage('en')
    jest.useFakeTimers({ now: at(2024, 5, 15, 10) })
  })
  afterEach(() => jest.useRealTimers())

  test('users’ dates name today and tomorrow, and the year when it is another', () => {
    const { formatUserDate } = DateUtils
    expect(formatUserDate(t, allDay('2024-05-15'))).toBe('Today')
    expect(formatUserDate(t, allDay('2024-05-16'))).toBe('Tomorrow')
    expect(formatUserDate(t, allDay('2024-05-14'))).toBe('14 May')
    expect(formatUserDate(t, allDay('2024-01-01'))).toBe('1 Jan')
    expect(formatUserDate(t, allDay('2023-03-03'))).toBe('3 Mar 2023')
    expect(formatUserDate(t, allDay('2023-03-03'), true)).toBe('3rd Mar 2023')
    expect(formatUserDate(t, timed(2024, 5, 15, 14, 5))).toBe('Today 14:05')
    expect(formatUserDate(t, { ...timed(2024, 5, 15, 14, 5), hideTime: true })).toBe('Today')
    expect(formatUserDate(t, timed(2024, 6, 3, 9, 30))).toBe('3 Jun 09:30')
    expect(formatUserDate(t, timed(2024, 6, 3, 9, 30), true)).toBe('3rd Jun 09:30')
    expect(formatUserDate(t, timed(2025, 6, 3, 9, 30))).toBe('3 Jun 2025 09:30')
  })

  test.each([
    ['ko', '오늘 오후 6:00', '2025년 6월 3일 오후 6:00'],
    ['fr', 'aujourd’hui 18:00', '3 juin 2025 18:00'],
    ['en', 'Today 18:00', '3 Jun 2025 18:00'],
  ])('within a sentence, %s tells every time in one way', async (language, today, later) => {
    await i18n.changeLanguage(language)
    const tell = (date: UserDate) => withinSentence(DateUtils.formatUserDate(i18n.t, date))
    expect([tell(timed(2024, 5, 15, 18)), tell(timed(2025, 6, 3, 18))]).toEqual([today, later])
  })

  test.each([
    ['fr', '14 mai - demain'],
    ['en', '14 May - Tomorrow'],
  ])('the last day of a range in %s', async (language, range) => {
    await i18n.changeLanguage(language)
    const [start, end] = [allDay('2024-05-14'), allDay('2024-05-16')]
    expect(DateUtils.formatUserDateRange(i18n.t, start, end)).toBe(range)
  })

  test('a whole day has its year as soon as it is another one here', () => {
    const christmas = allDay('2024-12-25')
    jest.setSystemTime(at(2024, 12, 31, 23, 30))
    expect(DateUtils.formatUserDate(t, christmas)).toBe('25 Dec')
    jest.setSystemTime(at(2025, 1, 1, 0, 30))
    expect(DateUtils.formatUserDate(t, christmas)).toBe('25 Dec 2024')
  })

  test('ranges repeat the day only where it changes', () => {
    const { formatUserDateRange } = DateUtils
    const morning = timed(2024, 5, 20, 9)
    expect(formatUserDateRange(t, allDay('2024-05-15'), allDay('2024-05-15'))).toBe('Today')
    expect(formatUserDateRange(t, allDay('2024-05-20'), allDay('2024-05-22'))).toBe(
      '20 May - 22 May',
    )
    expect(formatUserDateRange(t, morning, timed(2024, 5, 20, 11))).toBe('20 May 09:00 - 11:00')
    expect(formatUserDateRange(t, morning, timed(2024, 5, 21, 11), true)).toBe(
      '20th May 09:00 - 21st May 11:00',
    )
  })

  test('events are told by day and time, chats by day', () => {
    const { getFormattedDateShort, getFormattedDateDiscussionHeader } = DateUtils
    expect(getFormattedDateShort(t, at(2024, 5, 14, 18))).toBe('Yesterday 18:00')
    expect(getFormattedDateShort(t, at(2024, 5, 2, 18).toISOString())).toBe('2 May 18:00')
    expect(getFormattedDateShort(t, at(2023, 5, 2, 18).getTime())).toBe('2 May 2023 18:00')
    expect(getFormattedDateShort(t, dayjs.utc(at(2024, 5, 15, 0, 5)))).toBe('Today 00:05')
    expect(getFormattedDateDiscussionHeader(t, at(2024, 5, 15, 23, 59))).toBe('Today')
    expect(getFormattedDateDiscussionHeader(t, at(2024, 5, 13))).toBe('MONDAY 13TH MAY')
    expect(getFormattedDateDiscussionHeader(t, at(2023, 5, 13))).toBe('SATURDAY 13TH MAY 2023')
  })

  test('past days are grouped', () => {
    const headers: [Date, string][] = [
      [at(2024, 5, 14), 'Yesterday'],
      [at(2024, 5, 13), 'Monday 13th May'],
      [at(2024, 5, 22), 'Wednesday 22nd May'],
      [at(2024, 5, 12, 23, 59), 'Last Week'],
      [at(2024, 5, 6), 'Last Week'],
      [at(2024, 5, 5, 23, 59), 'This Month'],
      [at(2024, 4, 30, 23, 59), 'Last Month'],
      [at(2024, 3, 31, 23, 59), 'March'],
      [at(2023, 3, 10), 'March, 2023'],
    ]
    for (const [date, header] of headers) {
      expect(DateUtils.getFormattedMyPeopleColumnGroupHeader(t, date)).toBe(header)
      expect(DateUtils.getFormattedCompletedColumnGroupHeader(t, date)).toBe(header)
    }
  })

  test('calendar days have short labels', () => {
    const { getDayLabel, getFormattedScheduleColumnHeader } = DateUtils
    expect(getDayLabel(t, dayjs(at(2024, 5, 16, 23)))).toBe('Tomorrow')
    expect(getDayLabel(t, dayjs(at(2024, 5, 14)))).toBe('Tue')
    expect(getFormattedScheduleColumnHeader(t, at(2024, 5, 15))).toBe('Today 15th')
    expect(getFormattedScheduleColumnHeader(t, at(2024, 5, 14))).toBe('Tue 14th')
  })

  test('a day picked late in the evening is kept as that day', () => {
    const { createUserDateFromLocalDate, getDateFromUserDate } = DateUtils
    const lateEvening = at(2024, 3, 3, 23, 30)
    const day = createUserDateFromLocalDate({ date: lateEvening, hasTime: false, hideTime: true })
    expect(day).toEqual({ date: new Date('2024-03-03T00:00Z'), hasTime: false, hideTime: true })
    expect(getDateFromUserDate(day).format('YYYY-MM-DD')).toBe('2024-03-03')
    expect(createUserDateFromLocalDate({ date: dayjs(lateEvening), hasTime: true })).toEqual({
      date: lateEvening,
      hasTime: true,
    })
    expect(getDateFromUserDate(null)).toBeNull()
  })

  test('without a time, dates compare by the calendar day that each one shows', () => {
    const { compareDates, isSameDateOrAfter, isSameDateOrBefore, isDateSameTime } = DateUtils
    const [start, end] = [dayjs(at(2024, 5, 14, 12)), dayjs(at(2024, 5, 16, 12))]
    const isWithin = (day: number) =>
      compareDates(start, end, dayjs.utc(`2024-05-${day}T00:00:00.000Z`), false)
    expect([13, 14, 16, 17].map(isWithin)).toEqual([false, true, true, false])

    const noon = dayjs(at(2024, 5, 15, 12))
    const evening = DateUtils.createDateFast(at(2024, 5, 15, 20).toISOString())
    expect(isSameDateOrAfter(evening, noon, false)).toBe(true)
    expect(isSameDateOrBefore(noon, evening, false)).toBe(true)
    expect(isDateSameTime(noon, evening, false)).toBe(true)
    expect(isSameDateOrAfter(evening, noon, true)).toBe(false)
    expect(isSameDateOrBefore(noon, evening, true)).toBe(false)
    expect(isDateSameTime(noon, evening, true)).toBe(false)
    expect(compareDates(noon, evening, evening, true)).toBe(true)
    expect(DateUtils.isDateSameDay(noon, evening, true)).toBe(true)
  })

  test('the next five minutes are at least one minute away', () => {
    const nextAfter = (now: Date) => {
      jest.setSystemTime(now)
      return DateUtils.get5MinuteInterval().toDate()
    }
    expect(nextAfter(at(2024, 5, 15, 10, 52, 40))).toEqual(at(2024, 5, 15, 10, 55))
    expect(nextAfter(at(2024, 5, 15, 10, 54, 10))).toEqual(at(2024, 5, 15, 10, 55))
    expect(nextAfter(at(2024, 5, 15, 10, 55))).toEqual(at(2024, 5, 15, 11))
    expect(nextAfter(at(2024, 5, 15, 23, 59, 30))).toEqual(at(2024, 5, 16))
  })
})

test('today is the server’s', async () => {
  await i18n.changeLanguage('en')
  const dayAhead = 24 * 60 * 60 * 1000
  ServerTime.storeLocalServerTimeDifference(-dayAhead)
  expect(DateUtils.getDayLabel(t, dayjs())).not.toBe('Today')
  expect(DateUtils.getDayLabel(t, dayjs(Date.now() + dayAhead))).toBe('Today')
  ServerTime.storeLocalServerTimeDifference(0)
})
