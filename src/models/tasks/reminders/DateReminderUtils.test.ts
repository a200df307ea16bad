/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { TestClient } from '../../../entities/testing/TestClient'
import { stored, ZONES } from '../../testing/marchDates'
import { generateAttributes } from './DateReminderUtils'
import type { DateReminderType } from './dateReminderAttributes'

declare const setTimeZone: (zone: string) => void

type Settings = Record<string, unknown>

/** A user with these settings asks for a reminder of one of the dates of a task. */
function generate(settings: Settings, type: DateReminderType = 'TASK_DUE', importantDateId = 'b') {
  const { entityManager } = new TestClient()
  const [user] = entityManager.getCollection('USER').add([{ _id: 'me', settings }])
  entityManager.getCollection('TASK').add({
    _id: 'task',
    startAt: stored('12 14:30'),
    dueAt: stored('12'),
    importantDates: [{ _id: 'b', startAt: stored('14 09:00') as never, endAt: null, notes: null }],
  })
  if (!user) throw new Error('no user')
  const data = { importantDateId }
  return generateAttributes({ entityManager, user, type, entityId: 'task', data })
}

describe.each(ZONES)('in %s a reminder comes', (zone) => {
  beforeAll(() => setTimeZone(zone))

  test.each<[string, Settings, DateReminderType, string]>([
    ['ten minutes before a time', {}, 'TASK_START', '12 14:20'],
    ['at nine the day before a whole day', {}, 'TASK_DUE', '11 09:00'],
    ['before an important date', {}, 'TASK_IMPORTANT_DATE', '14 08:50'],
    ['at the time itself', { defaultRemindBeforeDuration: 0 }, 'TASK_START', '12 14:30'],
    [
      'as long before as the user wants',
      { defaultRemindBeforeDuration: 3, defaultRemindBeforeType: 'DAYS' },
      'TASK_START',
      '09 14:30',
    ],
    [
      'on the day itself at a time of the user’s choice',
      { defaultRemindBeforeAllDayDuration: 0, defaultRemindBeforeAllDayAtTime: '7:05' },
      'TASK_DUE',
      '12 07:05',
    ],
  ])('%s', (_, settings, type, expected) => {
    expect(generate(settings, type)?.remindAt).toBe(stored(expected)?.date)
  })
})

test('a reminder that would have come already counts as done', () => {
  jest.useFakeTimers({ now: new Date(stored('12 14:25')?.date ?? '') })
  expect(generate({}, 'TASK_START')).toEqual({
    type: 'TASK_START',
    entityId: 'task',
    data: { importantDateId: 'b' },
    userId: 'me',
    createdBy: 'me',
    remindBeforeDuration: 10,
    remindBeforeType: 'MINUTES',
    remindBeforeAtTime: null,
    remindAt: stored('12 14:20')?.date,
    processed: true,
  })
  expect(generate({ defaultRemindBeforeDuration: 5 }, 'TASK_START')?.processed).toBe(false)
  jest.useRealTimers()
})

test('there is no reminder without a date, a unit or a time of day', () => {
  const atTimes = ['24:00', '09:60', '0900', 'nine:00', '09:00:00']
  expect([
    generate({}, 'TASK_IMPORTANT_DATE', 'gone'),
    generate({ defaultRemindBeforeAllDayType: 'WEEKS' }),
    generate({ defaultRemindBeforeAllDayDuration: 1e300 }),
    ...atTimes.map((time) => generate({ defaultRemindBeforeAllDayAtTime: time })),
  ]).toEqual(Array(8).fill(null))
})
