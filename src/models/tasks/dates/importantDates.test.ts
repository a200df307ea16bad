/** @jest-environment ./scripts/timeZoneEnvironment.js */

import { pick, show, stored, ZONES } from '../../testing/marchDates'
import { TaskClient } from '../../testing/TaskClient'
import { addImportantDate, updateImportantDate } from './importantDates'

declare const setTimeZone: (zone: string) => void

type Range = { startAt?: string; endAt?: string | null }

const importantDate = ({ startAt, endAt }: Range) => ({
  _id: 'held',
  notes: 'Fair',
  startAt: stored(startAt),
  endAt: stored(endAt ?? undefined),
})

const start = (range: Range, settings = {}) =>
  new TaskClient({
    USER: { me: { settings } },
    TASK: { task: { importantDates: [importantDate(range)] } },
  })

const getDate = (client: TaskClient, id: string) =>
  client.task.get('importantDates').find(({ _id }) => _id === id)

const showRange = (client: TaskClient, id: string): Range => {
  const date = getDate(client, id)
  return { startAt: show(date?.startAt), endAt: show(date?.endAt) }
}

const pickEnd = (endAt: Range['endAt']) => (endAt ? pick(endAt) : (endAt as null | undefined))

describe.each(ZONES)('in %s', (zone) => {
  beforeAll(() => setTimeZone(zone))

  test.each<[string, Range, Range]>([
    ['alone', { startAt: '03' }, { startAt: '03' }],
    ['with an end', { startAt: '03', endAt: '05' }, { startAt: '03', endAt: '05' }],
    ['that ends too early', { startAt: '03', endAt: '02' }, { startAt: '02', endAt: '02' }],
    [
      'with a time that an end without one takes away',
      { startAt: '03 21:00', endAt: '05' },
      { startAt: '03', endAt: '05' },
    ],
    ['late on the only day', { startAt: '03 21:00', endAt: '03' }, { startAt: '03', endAt: '03' }],
  ])('an important date is added %s', (_, { startAt = '', endAt }, expected) => {
    const client = start({ startAt: '01' })
    const attributes = { id: 'new', startAt: pick(startAt), endAt: pickEnd(endAt) }
    addImportantDate(client.task, { entityManager: client.entityManager, attributes })
    expect(showRange(client, 'new')).toEqual(expected)
  })

  test.each<[string, Range, Range, Range]>([
    [
      'a start pushes the end',
      { startAt: '03', endAt: '05' },
      { startAt: '08' },
      { startAt: '08', endAt: '08' },
    ],
    [
      'an end pulls the start',
      { startAt: '03', endAt: '05' },
      { endAt: '02' },
      { startAt: '02', endAt: '02' },
    ],
    [
      'a whole day takes the time from the end',
      { startAt: '03 09:00', endAt: '05 21:00' },
      { startAt: '04' },
      { startAt: '04', endAt: '05' },
    ],
    ['an end is taken away', { startAt: '03', endAt: '05' }, { endAt: null }, { startAt: '03' }],
    [
      'both are set, and the end decides',
      { startAt: '03' },
      { startAt: '04', endAt: '06 10:00' },
      { startAt: '04 00:00', endAt: '06 10:00' },
    ],
    [
      'a whole day begins at midnight here when the end gets a time',
      { startAt: '03' },
      { endAt: '05 21:00' },
      { startAt: '03 00:00', endAt: '05 21:00' },
    ],
  ])('an important date changes: %s', (_, held, { startAt, endAt }, expected) => {
    const client = start(held)
    const updates = { startAt: startAt ? pick(startAt) : undefined, endAt: pickEnd(endAt) }
    const options = { entityManager: client.entityManager, importantDateId: 'held' }
    updateImportantDate(client.task, { ...options, updates })
    expect(showRange(client, 'held')).toEqual(expected)
    client.takeSent()
    updateImportantDate(client.task, { ...options, updates: { ...updates, notes: ' Fair ' } })
    expect(client.takeSent()).toEqual([])
  })
})

test('a new important date brings a reminder along, unless the user wants none', () => {
  const settings = ['createDefaultDateReminders', 'canCreateDefaultDateReminders', 'other']
  const counts = settings.map((setting) => {
    const client = start({ startAt: '01' }, { [setting]: false })
    const attributes = { startAt: pick('03'), notes: ' ' }
    addImportantDate(client.task, { entityManager: client.entityManager, attributes })
    const [, added] = client.task.get('importantDates')
    expect(added?.notes).toBeNull()
    const reminders = client.entityManager.getCollection('DATE_REMINDER')
    expect(client.takeSent()).toHaveLength(1 + reminders.length)
    return reminders.filterByData({ importantDateId: added?._id }).length
  })
  expect(counts).toEqual([0, 0, 1])
})
