/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { i18n } from '../../../i18n/i18n'
import { strictTranslate as t } from '../../testing/strictTranslate'
import { ReminderNotificationText } from './NotificationText'
import type { NotificationData } from './notificationData'

/**
 * Nothing here defines or imports this function; the declaration only gives it a type. The test
 * environment named at the top has to provide it as a global.
 */
declare const setTimeZone: (zone: string) => void

beforeEach(() => i18n.changeLanguage('en'))
// The calendar test stops the clock at a date of its own, which must not reach the tests after it.
afterEach(() => jest.useRealTimers())

/**
 * The data is spread after the default, so a test can take the task away by passing taskEntityXml
 * as undefined.
 */
const read = (data: NotificationData) =>
  ReminderNotificationText.getText({ data: { taskEntityXml: 'TASK', ...data }, t })

type Reminder = NonNullable<NotificationData['reminderData']>

// A reminder at a time of day counts in days whatever its type says: 1 with '09:00' is "1 day",
// although MINUTES is filled in below.
test.each<[Reminder, string]>([
  [{ type: 'TASK_START', remindBeforeDuration: 90 }, 'Start in 1 hour 30 minutes'],
  [{ type: 'TASK_DUE', remindBeforeDuration: 2, remindBeforeType: 'HOURS' }, 'Due in 2 hours'],
  [{ type: 'TASK_DUE', remindBeforeDuration: 1, remindBeforeAtTime: '09:00' }, 'Due in 1 day'],
  [{ type: 'TASK_DUE', remindBeforeDuration: 0, remindBeforeAtTime: '09:00' }, 'Due Today'],
  [{ type: 'TASK_DUE', remindBeforeDuration: 0 }, 'Due Now'],
  [{ type: 'TASK_START', remindBeforeDuration: 0 }, 'Start Now'],
])('%j', (reminder, note) => {
  // The row comes last, so that its own unit wins over MINUTES.
  const reminderData = { remindBeforeType: 'MINUTES' as const, ...reminder }
  const text = `Reminder for TASK: <remindernotes>${note}</remindernotes>.`
  expect(read({ reminderData })).toBe(text)
  // A note takes the place of the text about the date, and its special characters are escaped.
  expect(read({ reminderData, notes: 'Nails & "glue"' })).toBe(
    'Reminder for TASK: <remindernotes>Nails &amp; &quot;glue&quot;</remindernotes>.',
  )
})

test('important dates have no note of their own', () => {
  const reminderData = { type: 'TASK_IMPORTANT_DATE', remindBeforeDuration: 10 } as const
  expect(read({ reminderData })).toBe('Reminder for TASK.')
  expect(read({})).toBe('Reminder for TASK.')
  expect(read({ taskEntityXml: undefined })).toBe(false)
})

// Local times; summer time begins in Paris on 31 March and in Los Angeles on 10 March.
test.each([
  ['UTC', '2024-01-15T10:20:40', 45, '1 month 14 days'],
  ['UTC', '2024-01-31T10:20:40', 29, '29 days'],
  ['UTC', '2024-01-31T10:20:40', 30, '1 month 1 day'],
  ['UTC', '2023-12-20T23:59:59', 400, '1 year 1 month 3 days'],
  ['America/Los_Angeles', '2024-01-31T20:00:00', 29, '29 days'],
  ['America/Los_Angeles', '2024-03-09T12:00:00', 1, '1 day'],
  ['Europe/Paris', '2024-03-30T12:00:00', 2, '2 days'],
])('in %s on %s, %i days are %s', (zone, now, days, time) => {
  // The zone has to be set before the date is made, since a date string without an offset is read
  // as local time.
  setTimeZone(zone)
  jest.useFakeTimers({ now: new Date(now) })
  const about = { type: 'TASK_DUE', remindBeforeDuration: days } as const
  const text = `Reminder for TASK: <remindernotes>Due in ${time}</remindernotes>.`
  // From 31 January, 30 days lead to 1 March. The dates differ by 1 - 31 = -30; borrowing a month
  // of 31 days makes that 1 and leaves 3 - 1 - 1 = 1 month, hence "1 month 1 day".
  expect(read({ reminderData: { ...about, remindBeforeType: 'DAYS' } })).toBe(text)
  // The same span in hours has to read the same, even where summer time begins within it.
  const hours = { remindBeforeDuration: days * 24, remindBeforeType: 'HOURS' } as const
  expect(read({ reminderData: { ...about, ...hours } })).toBe(text)
})
