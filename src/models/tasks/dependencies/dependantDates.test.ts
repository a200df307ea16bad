/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { EventBus } from '../../../basics/eventBus'
import { show, stored, ZONES } from '../../testing/marchDates'
import { TaskClient } from '../../testing/TaskClient'
import { updateLocalDependantTasks } from './dependantDates'

declare const setTimeZone: (zone: string) => void

/** "start - due", either of which may be missing. */
type Range = `${string}-${string}`

const readRange = (range: Range) => {
  const [startAt, dueAt] = range.split('-').map((text) => stored(text.trim()))
  return { startAt, dueAt }
}

const moved: string[][] = []
EventBus.on('dependantTasksUpdated', (ids) => moved.push(ids))
beforeEach(() => moved.splice(0))

/**
 * The tasks of a board by their one-letter names, of which "m" has just been given its dates. Every
 * link, such as "am", is a dependency of the second task on the first.
 */
function shift(tasks: Record<string, Range>, links: string[], board: object = {}) {
  const client = new TaskClient({
    PROJECT: { board: { autoUpdateDependantTaskDates: true, ...board } },
    TASK: Object.fromEntries(
      Object.entries(tasks).map(([id, range]) => [id, { projectId: 'board', ...readRange(range) }]),
    ),
    DEPENDENCY: Object.fromEntries(
      links.map((link) => [
        link,
        { projectId: 'board', predecessorTaskId: link[0], successorTaskId: link[1] },
      ]),
    ),
  })
  updateLocalDependantTasks(client.get('TASK', 'm'), client.entityManager)
  expect(client.takeSent()).toEqual([])
  return Object.fromEntries(
    Object.keys(tasks).map((id) => {
      const { startAt, dueAt } = client.get('TASK', id).attributes
      return [id, `${show(startAt) ?? ''} - ${show(dueAt) ?? ''}`.trim()]
    }),
  )
}

describe.each(ZONES)('in %s', (zone) => {
  beforeAll(() => setTimeZone(zone))

  test.each<[string, Range, Range, Range]>([
    ['a whole day starts the day after', '12 - 13', '13 - 15', '14 - 16'],
    ['a successor on the next day stays', '12 - 13', '14 - 15', '14 - 15'],
    ['a time starts the day after a whole day', '- 12', '12 10:00 -', '13 10:00 -'],
    ['late times are of the same day too', '- 12', '12 22:00 -', '13 22:00 -'],
    ['a whole day starts the day after a time', '- 12 22:00', '12 -', '13 -'],
    ['a time may follow at once', '- 12 10:00', '12 09:00 - 12 11:00', '12 10:00 - 12 12:00'],
    ['a span is kept', '- 15', '12 09:00 - 12 11:00', '16 09:00 - 16 11:00'],
    ['a task may have a due date only', '- 13', '- 11', '- 14'],
    ['the start counts without a due date', '13 -', '- 11', '- 14'],
  ])('%s', (_, task, successor, expected) => {
    expect(shift({ m: task, a: successor }, ['ma']).a).toBe(expected)
  })

  test.each<[string, Range, Range, Range]>([
    ['a whole day ends the day before', '12 - 13', '10 - 12', '09 - 11'],
    ['a predecessor on the day before stays', '12 - 13', '10 - 11', '10 - 11'],
    ['a time may end at once', '12 09:00 -', '12 08:00 - 12 10:00', '12 07:00 - 12 09:00'],
    ['a time ends the day before a whole day', '12 -', '- 12 02:00', '- 11 02:00'],
  ])('%s', (_, task, predecessor, expected) => {
    expect(shift({ m: task, a: predecessor }, ['am']).a).toBe(expected)
  })
})

test('a chain moves in its order, and one event tells of all', () => {
  const tasks = { m: '12 - 13', a: '13 - 13', b: '13 - 13', c: '20 - 20', z: '12 - 12' } as const
  expect(shift(tasks, ['ma', 'ab', 'bc', 'zm'])).toEqual({
    m: '12 - 13',
    a: '14 - 14',
    b: '15 - 15',
    c: '20 - 20',
    z: '11 - 11',
  })
  expect(moved).toEqual([['a', 'b', 'z']])
})

test('a task to which many ways lead comes after all of them, in no time', () => {
  // Each depends on the two before it: that makes a million ways.
  const names = [...'mabcdefghijklnopqrstuvwxyzABCDE']
  const tasks = Object.fromEntries(names.map((name) => [name, '01 - 01' as const]))
  const links = names.flatMap((name, at) =>
    names.slice(Math.max(0, at - 2), at).map((before) => before + name),
  )
  expect(shift(tasks, links)).toMatchObject({ m: '01 - 01', a: '02 - 02', E: '31 - 31' })
  expect(moved).toEqual([names.slice(1)])
})

test.each<[string, Record<string, Range>, string[], object?]>([
  [
    'the board doesn’t want it',
    { m: '12 - 13', a: '13 -' },
    ['ma'],
    { autoUpdateDependantTaskDates: false },
  ],
  ['it is the inbox', { m: '12 - 13', a: '13 -' }, ['ma'], { type: 'INBOX' }],
  ['the task has no dates', { m: '-', a: '13 -' }, ['ma']],
  ['the successor has no dates', { m: '12 - 13', a: '-' }, ['ma']],
  ['a time follows at once', { m: '- 12 10:00', a: '12 10:00 -' }, ['ma']],
  ['nothing depends on the task', { m: '12 - 13', a: '13 -', b: '13 -' }, ['ab']],
])('nothing moves when %s', (_, tasks, links, board = {}) => {
  expect(shift(tasks, links, board)).toEqual(tasks)
  expect(moved).toEqual([])
})

test('dependencies in a circle come to an end', () => {
  const circle = { m: '12 -', a: '12 -', b: '12 -' } as const
  expect(shift(circle, ['ma', 'ab', 'bm'])).toEqual({ m: '12 -', a: '10 -', b: '11 -' })
})
