import type { PermissionMap, PermissionValue } from '../../entities/Permissions'
import { TaskClient } from '../testing/TaskClient'
import type { TaskModel } from './TaskModel'
import * as moves from './taskMoves'

const NOW = '2024-03-12T10:00:00.000Z'

beforeEach(() => jest.useFakeTimers({ now: new Date(NOW) }))
afterEach(() => jest.useRealTimers())

const mine = { assigned: [{ userId: 'me', byUserId: 'me', addedAt: NOW }] }
const onBoard = (projectListPosition: number, groupId: string | null, urgencyListPosition = 0) => ({
  ...{ projectId: 'board', projectListPosition, groupId, urgencyListPosition },
})

function createClient() {
  const client = new TaskClient({
    PROJECT: { board: {}, other: {} },
    GROUP: {
      a: { projectId: 'board' },
      'below a': { projectId: 'board', parentId: 'a' },
      b: { projectId: 'board' },
      archived: { projectId: 'board', archived: true },
    },
    TASK: {
      first: { ...mine, ...onBoard(0, 'a', 1024), zones: { me: { zone: 'NOW', listPosition: 0 } } },
      between: onBoard(100, 'b'),
      second: { ...onBoard(1024, 'a', 2048), urgency: 'HIGH' },
      third: {
        ...mine,
        ...onBoard(3072, 'below a', 512),
        zones: { me: { zone: 'NOW', listPosition: 8 } },
      },
      moved: { projectId: 'other', groupId: 'x', createdBy: 'me' },
      timed: {
        ...mine,
        startAt: { date: '2024-01-31T09:30:00.000Z', hasTime: true },
        schedule: { me: { listPosition: 5 } },
        subtasks: [
          {
            _id: 'one',
            name: '1',
            listPosition: 0,
            status: 'NOT_STARTED',
            addedBy: '',
            addedAt: '',
          },
          {
            _id: 'two',
            name: '2',
            listPosition: 64,
            status: 'NOT_STARTED',
            addedBy: '',
            addedAt: '',
          },
        ],
      },
    },
  })
  for (const id of ['board', 'other']) client.get('PROJECT', id).loaded = true
  return client
}

type Client = ReturnType<typeof createClient>
type Case = [
  title: string,
  id: string,
  (task: TaskModel, entityManager: Client['entityManager']) => void,
  sent: unknown[],
]

const between = { previousTaskId: 'first', nextTaskId: 'second' }
const board = { projectId: 'board' }

test.each<Case>([
  [
    'a card in its column goes between its neighbours, and stays in its sub-category',
    'third',
    (task, entityManager) =>
      moves.moveOnBoard(task, { ...board, groupId: 'a', ...between }, entityManager),
    [['third', ['/position', null], ['/projectListPosition', 50]]],
  ],
  [
    'a card that comes back to its place, past hidden ones, sends nothing',
    'second',
    (task, entityManager) => {
      const place = { previousTaskId: 'first', nextTaskId: 'third' }
      moves.moveOnBoard(task, { ...board, groupId: 'a', ...place }, entityManager)
    },
    [],
  ],
  [
    'a card from another board takes category, board and a place in both orders',
    'moved',
    (task, entityManager) =>
      moves.moveOnBoard(task, { ...board, groupId: 'b', previousTaskId: 'third' }, entityManager),
    [
      [
        'moved',
        ['/groupId', 'b'],
        ['/position', null],
        ['/projectListPosition', 4096],
        ['/projectId', 'board'],
        ['/urgencyListPosition', 3072],
      ],
    ],
  ],
  [
    'a chosen category puts the task at its end',
    'first',
    (task, entityManager) => moves.moveToCategory(task, { ...board, groupId: 'b' }, entityManager),
    [['first', ['/groupId', 'b'], ['/position', null], ['/projectListPosition', 4096]]],
  ],
  [
    'a chosen board puts the task at its end in both orders',
    'moved',
    (task, entityManager) => moves.moveToCategory(task, { ...board, groupId: null }, entityManager),
    [
      [
        'moved',
        ['/groupId', null],
        ['/position', null],
        ['/projectListPosition', 4096],
        ['/projectId', 'board'],
        ['/urgencyListPosition', 3072],
      ],
    ],
  ],
  [
    'another urgency, above the first of its column',
    'third',
    (task, entityManager) =>
      moves.moveToUrgency(task, { urgency: 'HIGH', nextTaskId: 'second' }, entityManager),
    [
      ['third', ['/urgency', 'HIGH'], ['/urgencyListPosition', 3072]],
      ['third', ['/urgencyListPosition', 1536]],
    ],
  ],
  [
    'a planned task goes before the first of its zone',
    'third',
    (task, entityManager) =>
      moves.moveInZone(task, { zone: 'NOW', nextTaskId: 'first' }, entityManager),
    [['third', ['/zones/_p0/listPosition', -1024]]],
  ],
  [
    'a day moves in one step, keeps the time and skips no month',
    'timed',
    (task, entityManager) =>
      moves.moveToDay(task, { name: 'startAt', day: new Date(2024, 1, 29) }, entityManager),
    [
      [
        'timed',
        ['/startAt', { date: '2024-02-29T09:30:00.000Z', hasTime: true }],
        ['/schedule/_p0/listPosition', 0],
      ],
    ],
  ],
  [
    'an item of a checklist goes first',
    'timed',
    (task, entityManager) =>
      moves.moveSubtask(task, { subtaskId: 'two', nextSubtaskId: 'one' }, entityManager),
    [['timed', ['/subtasks/_p0/listPosition', -1024]]],
  ],
])('%s', (_title, id, move, sent) => {
  const client = createClient()
  move(client.get('TASK', id), client.entityManager)
  expect(client.takeSent()).toEqual(sent)
  move(client.get('TASK', id), client.entityManager)
  expect(client.takeSent()).toEqual([])
})

test('a card lands between its neighbours where those of other columns have their positions', () => {
  const inColumn = (groupId: string, position: number) => onBoard(position, groupId, position)
  const client = new TaskClient({
    PROJECT: { board: {} },
    GROUP: { a: { projectId: 'board' }, b: { projectId: 'board' } },
    TASK: {
      k: inColumn('a', 1024),
      l: inColumn('b', 1024),
      m: inColumn('b', 2048),
      n: inColumn('a', 2048),
      // By their ids alone they would come first, or last.
      a: inColumn('b', 8192),
      z: inColumn('b', 8192),
    },
  })
  const drop = (id: string, place: object) => {
    const task = client.get('TASK', id)
    moves.moveOnBoard(task, { ...board, groupId: 'a', ...place }, client.entityManager)
    return task.get('projectListPosition')
  }
  expect(drop('a', { previousTaskId: 'k', nextTaskId: 'n' })).toBe(1536)
  expect(drop('z', { nextTaskId: 'k' })).toBe(0)
  expect(drop('a', { previousTaskId: 'n' })).toBe(3072)
})

describe('where no number is left between two cards', () => {
  const drop = (permissions: PermissionMap, prepare?: (client: TaskClient) => void) => {
    const client = new TaskClient({
      PROJECT: { board: { permissions } },
      GROUP: { a: { projectId: 'board' } },
      TASK: {
        k: { ...onBoard(1024, 'a'), createdBy: 'ann' },
        l: { ...onBoard(1024, 'a'), createdBy: 'me' },
        m: { ...onBoard(4096, 'a'), createdBy: 'me' },
      },
    })
    prepare?.(client)
    const place = { ...board, groupId: 'a', previousTaskId: 'k', nextTaskId: 'l' }
    moves.moveOnBoard(client.get('TASK', 'm'), place, client.entityManager)
    const places = ['k', 'l', 'm'].map((id) => client.get('TASK', id).get('projectListPosition'))
    return [places, client.takeSent().length]
  }

  test.each<[string, PermissionValue, number[], sent: number]>([
    ['the first of them makes room', 'YES', [1023, 1024, 1023.5], 2],
    ['only one that the user may change does', 'CREATED_BY', [1024, 1025, 1024.5], 2],
    ['none does that they may not', 'NO', [1024, 1024, 1024], 1],
  ])('%s', (_, value, places, sent) => {
    expect(drop({ 'project/task': { value } })).toEqual([places, sent])
  })

  test('all of it is taken back when part of it fails', () => {
    const errors = jest.spyOn(console, 'error').mockReturnValue()
    const fail = () => {
      throw new Error('Broken')
    }
    const prepare = (client: TaskClient) =>
      void client.get('TASK', 'm').on('change:projectListPosition', fail)
    expect(drop({ 'project/task': { value: 'YES' } }, prepare)).toEqual([[1024, 1024, 4096], 0])
    errors.mockRestore()
  })
})

test('a task lands between its neighbours of a day where those of other days have their positions', () => {
  const onDay = (day: number, dueAtListPosition: number) => ({
    ...mine,
    dueAt: { date: `2024-03-${day}T00:00:00.000Z`, hasTime: false },
    schedule: { me: { dueAtListPosition } },
  })
  const client = new TaskClient({
    TASK: { a: onDay(13, 1024), b: onDay(14, 1024), d: onDay(14, 2048), m: onDay(13, 1024) },
  })
  const task = client.get('TASK', 'm')
  const drop = (day: number, place: object) => {
    moves.moveToDay(
      task,
      { name: 'dueAt', day: new Date(2024, 2, day), ...place },
      client.entityManager,
    )
    return task.getScheduleListPosition('me', 'dueAt')
  }
  expect(drop(14, { nextTaskId: 'b' })).toBe(0)
  expect(drop(13, { previousTaskId: 'a' })).toBe(1536)
})

test('a planned task lands below its neighbour where a filter hides one with the same position', () => {
  const planned = (zone: string) => ({ ...mine, zones: { me: { zone, listPosition: 0 } } })
  const client = new TaskClient({
    TASK: { a: planned('NEXT'), b: planned('NOW'), hidden: planned('NOW') },
  })
  const task = client.get('TASK', 'a')
  moves.moveInZone(task, { zone: 'NOW', previousTaskId: 'b' }, client.entityManager)
  expect(task.getZoneListPosition('NOW', 'me')).toBe(1024)
})

test('whoever plans a task of others takes it on', () => {
  const client = createClient()
  moves.moveInZone(client.get('TASK', 'second'), { zone: 'NEXT' }, client.entityManager)
  expect(client.takeSent()).toEqual([
    ['second', ['/assigned/_p0', { userId: 'me', byUserId: 'me', addedAt: NOW }]],
    ['second', ['/zones/_p0/zone', 'NEXT'], ['/zones/_p0/listPosition', 0]],
  ])
})

test('what was taken away during the drag stays away', () => {
  const client = createClient()
  const { entityManager } = client
  const [first, timed] = [client.get('TASK', 'first'), client.get('TASK', 'timed')]
  moves.moveSubtask(timed, { subtaskId: 'deleted', nextSubtaskId: 'one' }, entityManager)
  for (const groupId of ['deleted', 'archived']) {
    moves.moveOnBoard(client.get('TASK', 'second'), { ...board, groupId }, entityManager)
  }
  entityManager.getCollection('TASK').remove([first, timed])
  moves.moveOnBoard(first, { ...board, groupId: 'b' }, entityManager)
  moves.moveToCategory(first, { ...board, groupId: 'b' }, entityManager)
  moves.moveToUrgency(first, { urgency: 'HIGH' }, entityManager)
  moves.moveInZone(first, { zone: 'LATER' }, entityManager)
  moves.moveToDay(timed, { name: 'startAt', day: new Date(2024, 1, 29) }, entityManager)
  moves.moveSubtask(timed, { subtaskId: 'two', nextSubtaskId: 'one' }, entityManager)
  expect(client.takeSent()).toEqual([])
})
