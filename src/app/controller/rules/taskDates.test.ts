/** @jest-environment ./scripts/timeZoneEnvironment.js */

import { Store } from '../../../basics/disk/store'
import { EventBus } from '../../../basics/eventBus'
import { RulesClient } from '../../testing/RulesClient'

declare const setTimeZone: (zone: string) => void

let client: RulesClient

beforeEach(async () => {
  client = new RulesClient()
  await client.start()
})

afterEach(() => client.end())

const timed = (day: number) => ({
  date: `2024-05-${String(day).padStart(2, '0')}T10:00:00.000Z`,
  hasTime: true,
})
const allDay = (day: number) => ({
  date: `2024-05-${String(day).padStart(2, '0')}T00:00:00.000Z`,
  hasTime: false,
})
const important = (_id: string, startAt: unknown) => ({ _id, startAt, endAt: null, notes: null })

const reminder = (type: string, importantDateId?: string, userId = 'me') => ({
  entityId: 'task',
  type,
  userId,
  data: importantDateId ? { importantDateId } : {},
  remindBeforeDuration: 5,
})

const REMINDERS = {
  start: reminder('TASK_START'),
  due: reminder('TASK_DUE'),
  first: reminder('TASK_IMPORTANT_DATE', 'first'),
  second: reminder('TASK_IMPORTANT_DATE', 'second'),
  others: reminder('TASK_START', undefined, 'other'),
  otherTask: { ...reminder('TASK_START'), entityId: 'another' },
}

const AS_IT_WAS = [5, 'MINUTES', null]
const FOR_A_DAY = [1, 'DAYS', '09:00']
const FOR_A_TIME = [10, 'MINUTES', null]

/** The reminders that are not as they were; those that are gone are null. */
async function getChangedReminders() {
  const stored = await client.stored('DATE_REMINDER')
  expect(stored.map(({ _id }) => _id).sort()).toEqual(client.heldIds('DATE_REMINDER').sort())
  const changed: Record<string, unknown> = {}
  for (const id of Object.keys(REMINDERS)) {
    const found = stored.find(({ _id }) => _id === id)
    const values = found && [
      found.remindBeforeDuration,
      found.remindBeforeType,
      found.remindBeforeAtTime,
    ]
    if (String(values) !== String(AS_IT_WAS)) changed[id] = values ?? null
  }
  return changed
}

test.each([
  ['a date is cleared', { startAt: allDay(1) }, { startAt: null }, { start: null }],
  [
    'an all-day date gets a time',
    { startAt: allDay(1) },
    { startAt: timed(1) },
    { start: FOR_A_TIME },
  ],
  ['a timed date becomes all-day', { dueAt: timed(1) }, { dueAt: allDay(1) }, { due: FOR_A_DAY }],
  ['a date moves and keeps its kind', { startAt: allDay(1) }, { startAt: allDay(2) }, {}],
  ['a first date is set', {}, { startAt: timed(1), dueAt: timed(2) }, {}],
  [
    'one of the important dates becomes all-day',
    { importantDates: [important('first', timed(1)), important('second', timed(2))] },
    { importantDates: [important('second', timed(3)), important('first', allDay(1))] },
    { first: FOR_A_DAY },
  ],
  [
    'important dates come for the first time',
    {},
    { importantDates: [important('first', timed(1))] },
    {},
  ],
])("the user's own reminders follow when %s", async (_, before, after, changed) => {
  await client.load({ USER: { me: {} }, TASK: { task: before }, DATE_REMINDER: REMINDERS })
  client.change(client.get('TASK', 'task'), after)
  expect(await getChangedReminders()).toEqual(changed)
})

test("a reminder takes the user's own settings, zero included", async () => {
  const settings = {
    defaultRemindBeforeDuration: 0,
    defaultRemindBeforeType: 'HOURS',
    defaultRemindBeforeAllDayAtTime: '07:30',
  }
  const dates = { startAt: allDay(1), dueAt: timed(1) }
  await client.load({ USER: { me: { settings } }, TASK: { task: dates }, DATE_REMINDER: REMINDERS })
  client.change(client.get('TASK', 'task'), { startAt: timed(1), dueAt: allDay(1) })
  expect(await getChangedReminders()).toEqual({
    start: [0, 'HOURS', null],
    due: [1, 'DAYS', '07:30'],
  })
})

test('dependant tasks follow every change of the user’s, and a new dependency', async () => {
  const moved: string[][] = []
  EventBus.on('dependantTasksUpdated', (ids) => moved.push(ids))
  const projectId = 'board'
  await client.load({
    PROJECT: { board: { autoUpdateDependantTaskDates: true } },
    TASK: { before: { projectId, dueAt: allDay(11) }, task: { projectId, startAt: allDay(11) } },
  })
  const add = (predecessorTaskId: string) => {
    const attributes = { predecessorTaskId, successorTaskId: 'task', projectId }
    client.entityManager.addEntity({ entityType: 'DEPENDENCY', attributes, sendToServer: false })
  }
  const start = () => client.get('TASK', 'task').get('startAt')
  // The first load names the user when it has ended.
  add('before')
  expect(start()).toEqual(allDay(11))
  await client.load({ USER: { me: {} } })
  add('not held')
  expect(start()).toEqual(allDay(11))
  add('before')
  expect(start()).toEqual(allDay(12))
  client.change(client.get('TASK', 'before'), { dueAt: allDay(14) })
  expect(start()).toEqual(allDay(15))
  client.change(client.get('TASK', 'before'), { dueAt: null, startAt: allDay(16) })
  expect(start()).toEqual(allDay(17))
  expect(moved).toEqual([['task'], ['task'], ['task']])
  EventBus.off('dependantTasksUpdated')
})

test('what the server has moved by the calendar of another time zone stays', async () => {
  setTimeZone('America/Los_Angeles')
  const projectId = 'board'
  // The evening of the day before, here.
  const startAt = { date: '2024-05-12T02:00:00.000Z', hasTime: true }
  await client.load({
    USER: { me: {} },
    PROJECT: { board: { autoUpdateDependantTaskDates: true } },
    TASK: { before: { projectId, dueAt: allDay(10) }, task: { projectId, startAt } },
  })
  const [before, task] = [client.get('TASK', 'before'), client.get('TASK', 'task')]
  client.change(before, { dueAt: allDay(11), version: 2 })
  client.entityManager.addEntity({
    entityType: 'DEPENDENCY',
    attributes: { predecessorTaskId: 'before', successorTaskId: 'task', projectId },
    sendToServer: false,
    setPersisted: true,
  })
  client.change(before, { dueAt: allDay(11), startAt: allDay(10), version: 3 })
  expect(task.get('startAt')).toEqual(startAt)
  // What the user's own change moves is fetched again, since the server may move it elsewhere.
  client.change(before, { dueAt: allDay(12) })
  expect(task.get('startAt')).toEqual({ date: '2024-05-14T02:00:00.000Z', hasTime: true })
  expect(Store.findKeys('unsettled:')).toEqual(['unsettled:task'])
})

test('reminders that change with a date of the user’s own are sent along with it', async () => {
  await client.load({ USER: { me: {} }, TASK: { task: { startAt: timed(11) } } })
  await client.load({ DATE_REMINDER: REMINDERS })
  const { entityManager } = client
  const startAt = { date: timed(11).date, hasTime: false }
  client.get('TASK', 'task').updateStartAt({ startAt, entityManager })
  expect(await getChangedReminders()).toEqual({ start: FOR_A_DAY })
  const sent = client.messages.map(({ data }) => (data as { id: string }).id)
  expect(sent).toEqual(['start', 'task'])
  for (const { _id } of client.outbound.messageQueue) client.outbound.removeMessage(_id)
})
