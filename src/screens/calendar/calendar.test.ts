/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { EventBus } from '../../basics/eventBus'
import { LiveTaskList } from '../../models/tasks/LiveTaskList'
import type { ScheduleAttribute } from '../../models/tasks/order/orderedTasks'
import { moveToDay } from '../../models/tasks/taskMoves'
import { TaskClient } from '../../models/testing/TaskClient'
import { getWeek, parseDay } from '../../ui/weeks/weeks'
import { getDaySections, isBarredFrom, placeByDay } from './calendarSections'

declare const setTimeZone: (zone: string) => void

afterEach(() => jest.useRealTimers())

const nextTurn = () => new Promise((resolve) => setImmediate(resolve))

/** "11" is a whole day of September 2024, "11 17:30" a time here. */
function stored(text: string) {
  const [day, time] = text.split(' ')
  if (!time) return { date: new Date(Date.UTC(2024, 8, Number(day))).toISOString(), hasTime: false }
  const [hour, minute] = time.split(':').map(Number)
  return { date: new Date(2024, 8, Number(day), hour, minute).toISOString(), hasTime: true }
}

/** Tasks of "me" in the order given, by their name. */
function start(dates: Record<string, string>, viewBy: ScheduleAttribute = 'dueAt') {
  const field = viewBy === 'dueAt' ? 'dueAtListPosition' : 'listPosition'
  const tasks = Object.entries(dates).map(([name, date], index) => [
    name,
    {
      name,
      [viewBy]: stored(date),
      assigned: [{ userId: 'me' }],
      schedule: { me: { [field]: index * 1024 } },
    },
  ])
  const client = new TaskClient({ TASK: Object.fromEntries(tasks) })
  const list = new LiveTaskList(
    client.entityManager,
    placeByDay({ userId: 'me', viewBy, filterState: {} }),
  )
  const read = (weeks = 0, collapsed: string[] = []) =>
    getDaySections(list.value, getWeek(new Date(), weeks), viewBy, new Set(collapsed)).map(
      ({ id, data, tasksCount }) =>
        [id.slice(8), ...data.map((task) => task.id), tasksCount || ''].join(' ').trim(),
    )
  return { client, list, read }
}

// The clocks change in Auckland on Sunday, 29 September 2024.
describe.each(['America/New_York', 'Asia/Kolkata', 'Pacific/Auckland'])('in %s', (zone) => {
  beforeAll(() => setTimeZone(zone))

  test.each([
    [0, 5],
    [12, 0],
    [23, 50],
  ])('the week from Friday on, at %i:%i', (hour, minute) => {
    jest.useFakeTimers({ now: new Date(2024, 8, 27, hour, minute), doNotFake: ['setImmediate'] })
    const { read } = start({
      sunday: '29 23:50',
      today: '27',
      night: '27 00:05',
      late: '26 23:50',
      older: '2',
      next: '30',
      sunday2: '29',
    })
    expect(read()).toEqual(['26 late older 2', '27 today night 2', '28', '29 sunday sunday2 2'])
    expect(read(0, ['27', '2024-09-27'])[1]).toBe('27 2')
    expect(read(1)[0]).toBe('30 next 1')
    expect(read(1)).toHaveLength(7)
  })

  test('on a Monday too, earlier tasks stand in the current week, but in no later one', () => {
    jest.useFakeTimers({ now: new Date(2024, 8, 23, 12), doNotFake: ['setImmediate'] })
    const due = start({ late: '20', today: '23', next: '30' })
    expect(due.read().slice(0, 3)).toEqual(['22 late 1', '23 today 1', '24'])
    expect(due.read(1)[0]).toBe('30 next 1')
    expect(start({ old: '2' }, 'startAt').read()[0]).toBe('23 old 1')
  })

  test('what began earlier stands under today, and a week that has passed is kept', () => {
    jest.useFakeTimers({ now: new Date(2024, 8, 29, 23, 50), doNotFake: ['setImmediate'] })
    const { read, list } = start({ b: '29 08:00', a: '3' }, 'startAt')
    expect(read()).toEqual(['29 b a 2'])
    const opened = new Date()
    jest.setSystemTime(new Date(2024, 8, 30, 0, 5))
    const sections = getDaySections(list.value, getWeek(opened, 0), 'startAt', new Set())
    expect(sections.map(({ id, tasksCount }) => [id, tasksCount])).toEqual([['2024-09-30', 2]])
  })

  test('a dropped task keeps its time of day, and its rule follows', () => {
    jest.useFakeTimers({ now: new Date(2024, 8, 24, 12), doNotFake: ['setImmediate'] })
    const { client } = start({ timed: '24 14:30', x: '27', y: '27', day: '24' })
    const rule = { type: 'WEEK', frequency: 1 }
    client.get('TASK', 'timed').set('repeats', { ...rule, start: stored('24 14:30') } as never)
    const drop = (
      id: string,
      day: string,
      previousTaskId: string | null,
      nextTaskId: string | null,
    ) => {
      const target = { name: 'dueAt', day: parseDay(day), previousTaskId, nextTaskId } as const
      moveToDay(client.get('TASK', id), target, client.entityManager)
    }
    client.takeSent()
    drop('timed', '2024-09-27', 'x', 'y')
    drop('day', '2024-10-31', null, null)
    drop('y', '2024-09-28', 'x', null)
    // Where it is already.
    drop('y', '2024-09-28', 'x', null)
    expect(client.takeSent()).toEqual([
      [
        'timed',
        ['/dueAt', stored('27 14:30')],
        ['/repeats', { ...rule, start: stored('27 14:30') }],
        ['/schedule/_p0/dueAtListPosition', 1536],
      ],
      ['day', ['/dueAt', stored('61')], ['/schedule/_p0/dueAtListPosition', 3072]],
      ['y', ['/dueAt', stored('28')], ['/schedule/_p0/dueAtListPosition', 1280]],
    ])
    // Nothing becomes overdue by hand; what was due yesterday may change places there.
    client.get('TASK', 'y').set('dueAt', stored('23'))
    const isBarred = (id: string) => isBarredFrom('2024-09-23', client.get('TASK', id), 'dueAt')
    expect([isBarred('x'), isBarred('y')]).toEqual([true, false])
  })
})

test('a list is another one only when a task joins, leaves or changes places', async () => {
  setTimeZone('UTC')
  const { client, list } = start({ a: '1', b: '2', c: '3' })
  const ids = () => list.value.map(({ task }) => task.id).join('')
  let changes = 0
  list.on('change', () => {
    changes += 1
  })
  const end = list.listen()
  const task = (id: string) => client.get('TASK', id)
  await nextTurn()
  const before = list.value
  task('a').set('name', 'another')
  await nextTurn()
  expect([list.value === before, changes]).toEqual([true, 0])

  task('a').set('schedule', { me: { dueAtListPosition: 1500 } })
  task('c').set('assigned', [])
  await nextTurn()
  expect([ids(), changes]).toEqual(['ba', 1])
  task('b').set('dueAt', stored('9'), { silent: true } as never)
  EventBus.trigger('dependantTasksUpdated', ['b'])
  await nextTurn()
  expect([list.value[0]?.group, changes]).toEqual([20240909, 2])

  client.hold({ GROUP: { group: { archived: true, projectId: 'board' } }, PROJECT: { board: {} } })
  task('a').set({ groupId: 'group', projectId: 'board' } as never)
  await nextTurn()
  expect(ids()).toBe('b')
  client.get('GROUP', 'group').set('archived', false)
  await nextTurn()
  expect(ids()).toBe('ba')
  end()
})
