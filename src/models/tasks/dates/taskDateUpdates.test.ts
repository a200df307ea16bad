/** @jest-environment ./scripts/timeZoneEnvironment.js */

import { pick, show, stored, ZONES } from '../../testing/marchDates'
import { TaskClient } from '../../testing/TaskClient'
import { updateDueAt, updateStartAndDueAt, updateStartAt } from './taskDateUpdates'

declare const setTimeZone: (zone: string) => void

const rule = { type: 'WEEK', frequency: 2 } as const
const withStart = (day: string) => ({ ...rule, start: stored(day) })

/** With the defaults for a whole day. */
const reminder = (type: string, userId = 'me') => ({
  type,
  userId,
  entityId: 'task',
  remindBeforeDuration: 1,
  remindBeforeType: 'DAYS',
  remindBeforeAtTime: '09:00',
})

function start(task: object, settings = {}): TaskClient {
  return new TaskClient({
    USER: { me: { settings } },
    PROJECT: { board: {} },
    TASK: { task: { projectId: 'board', ...task } },
    DATE_REMINDER: {
      start: reminder('TASK_START'),
      due: reminder('TASK_DUE'),
      others: reminder('TASK_DUE', 'other'),
    },
  })
}

const position = (field: string) => [`/schedule/_p0/${field}`, 0]

test('a date, what it changes and the place in the calendar go in one message', () => {
  const client = start({ startAt: stored('10'), dueAt: stored('12'), repeats: withStart('12') })
  const { entityManager, task } = client
  const options = { entityManager }
  updateStartAt(task, { ...options, startAt: pick('14') })
  updateDueAt(task, { ...options, dueAt: { ...pick('13'), repeats: task.get('repeats') } })
  updateDueAt(task, { ...options, dueAt: pick('13') })
  updateDueAt(task, { ...options, dueAt: { ...pick('13'), repeats: rule } })
  updateDueAt(task, { ...options, dueAt: null })
  updateDueAt(task, { ...options, dueAt: {} })
  expect(client.takeSent()).toEqual([
    ['task', ['/startAt', stored('14')], ['/dueAt', stored('14')], position('listPosition')],
    [
      'task',
      ['/dueAt', stored('13')],
      ['/startAt', stored('13')],
      ['/repeats', withStart('13')],
      position('dueAtListPosition'),
    ],
    ['task', position('dueAtListPosition'), ['/repeats', null]],
    ['task', ['/repeats', withStart('13')], position('dueAtListPosition')],
    ['task', ['/dueAt', null], ['/repeats', null]],
  ])
  expect(client.get('PROJECT', 'board').get('lastUpdatedBy')).toBe('me')
})

test('a dropped task goes between its neighbours', () => {
  const scheduled = (listPosition: number) => ({
    assigned: [{ userId: 'me' }],
    startAt: stored('20'),
    schedule: { me: { listPosition } },
  })
  const client = start({ startAt: stored('10') })
  client.hold({ TASK: { a: scheduled(1), b: scheduled(2) } })
  const options = { entityManager: client.entityManager, startAt: pick('10'), previousTaskId: 'a' }
  updateStartAt(client.task, { ...options, nextTaskId: 'b' })
  expect(client.takeSent()).toEqual([['task', ['/schedule/_p0/listPosition', 1.5]]])
})

/** What was sent besides the change of the task itself: ids of reminders, and types of new ones. */
const takeReminders = (client: TaskClient) =>
  client.takeSent().flatMap((sent) => {
    const [id, details] = sent as [string, { type?: string }]
    return id === 'task' ? [] : [details.type ?? id]
  })

type Dates = { startAt?: string; dueAt?: string }

const toDates = ({ startAt, dueAt }: Dates) => ({ startAt: stored(startAt), dueAt: stored(dueAt) })

test.each<[string, Dates, string, string[], object?]>([
  ['a first date brings a reminder along', {}, '12', ['TASK_START']],
  ['also with the time of the other date', { dueAt: '13 09:00' }, '12', ['TASK_START']],
  ['unless the user wants none', {}, '12', [], { createDefaultDateReminders: false }],
  ['or has settings that give none', {}, '12', [], { defaultRemindBeforeAllDayAtTime: 'noon' }],
  ['another day leaves reminders alone', { startAt: '11' }, '12', []],
  [
    'a time changes those of both dates',
    { startAt: '11', dueAt: '13' },
    '12 09:00',
    ['start', 'due'],
  ],
])('%s', (_, dates, startAt, expected, settings = {}) => {
  const client = start(toDates(dates), settings)
  updateStartAt(client.task, { entityManager: client.entityManager, startAt: pick(startAt) })
  expect(takeReminders(client)).toEqual(expected)
  expect(client.task.get('startAt')).not.toBeNull()
})

test('when a reminder fails, the date stays as it was', () => {
  const errors = jest.spyOn(console, 'error').mockReturnValue()
  const client = start({ dueAt: stored('13') })
  client.entityManager.getCollection('DATE_REMINDER').on('add', () => {
    throw new Error('no room')
  })
  updateStartAt(client.task, { entityManager: client.entityManager, startAt: pick('14 09:00') })
  const { startAt, dueAt, schedule } = client.task.attributes
  expect({ startAt, dueAt, schedule }).toEqual({ ...toDates({ dueAt: '13' }), schedule: {} })
  expect(client.get('DATE_REMINDER', 'due').get('remindBeforeType')).toBe('DAYS')
  expect(client.entityManager.getCollection('DATE_REMINDER')).toHaveLength(3)
  expect(client.takeSent()).toEqual([])
  errors.mockRestore()
})

describe.each(ZONES)('in %s', (zone) => {
  beforeAll(() => setTimeZone(zone))

  test.each<[string, Dates, Dates, Dates, boolean]>([
    [
      'stand as they are given',
      {},
      { startAt: '12', dueAt: '12' },
      { startAt: '12', dueAt: '12' },
      true,
    ],
    [
      'don’t take the time of a date that goes',
      { dueAt: '10 09:00' },
      { startAt: '12', dueAt: '13' },
      { startAt: '12', dueAt: '13' },
      true,
    ],
    [
      'cannot end before they start',
      {},
      { startAt: '12', dueAt: '11' },
      { startAt: '12', dueAt: '12' },
      false,
    ],
    [
      'are both of the kind of the start',
      {},
      { startAt: '12 09:00', dueAt: '13' },
      { startAt: '12 09:00', dueAt: '13 00:00' },
      false,
    ],
    [
      'begin and end together on one day',
      {},
      { startAt: '12 09:00', dueAt: '12' },
      { startAt: '12 09:00', dueAt: '12 09:00' },
      false,
    ],
  ])('both dates %s', (_, before, { startAt = '', dueAt = '' }, after, keepsRule) => {
    const client = start(toDates(before))
    const due = { ...pick(dueAt), repeats: rule }
    const dates = { startAt: pick(startAt), dueAt: due }
    updateStartAndDueAt(client.task, { entityManager: client.entityManager, ...dates })
    const { attributes } = client.task
    expect({ startAt: show(attributes.startAt), dueAt: show(attributes.dueAt) }).toEqual(after)
    expect(attributes.repeats).toEqual(keepsRule ? withStart(dueAt) : null)
  })
})
