import { TaskClient } from '../../testing/TaskClient'
import { createTask } from '../createTask'
import { listPositions } from './listPositions'

const allDay = (day: string) => ({ date: `2024-05-${day}T00:00:00.000Z`, hasTime: false })
const mine = [{ userId: 'me', byUserId: 'me', addedAt: '2024-05-01T00:00:00.000Z' }]

describe('the place of an item in a list', () => {
  const list = { a: 1024, b: 2048, c: 2560, d: 2560 }

  const place = (neighbours: object, positions: object = list) => {
    const subtasks = Object.entries(positions).map(([_id, listPosition]) => ({ _id, listPosition }))
    const { entityManager } = new TaskClient({ TASK: { task: { subtasks } } })
    const options = { taskId: 'task', entityManager, ...neighbours }
    return listPositions.calculateSubtaskListPosition(options)
  }

  test.each([
    ['between two', { previousSubtaskId: 'a' }, 1536],
    ['between two that are closer', { nextSubtaskId: 'c' }, 2304],
    ['between two of one position', { previousSubtaskId: 'c' }, 2560],
    ['first', { nextSubtaskId: 'a' }, 0],
    ['last', { previousSubtaskId: 'd' }, 3584],
    ['at the end when nothing is said', {}, 3584],
    ['at the end again', { ignoreSubtaskId: 'd' }, 3584],
    [
      'by the item before it, whatever comes next',
      { previousSubtaskId: 'a', nextSubtaskId: 'd' },
      1536,
    ],
    ['as if it had left its old place', { previousSubtaskId: 'a', ignoreSubtaskId: 'b' }, 1792],
  ])('is %s', (_, neighbours, expected) => {
    expect(place(neighbours)).toBe(expected)
  })

  test('is 0 in an empty list', () => {
    expect([place({}, {}), place({ ignoreSubtaskId: 'a' }, { a: 5 })]).toEqual([0, 0])
  })

  test('stays as it was when the neighbour has gone', () => {
    const errors = jest.spyOn(console, 'error').mockReturnValue()
    expect(place({ previousSubtaskId: 'gone', ignoreSubtaskId: 'b' })).toBe(2048)
    expect(place({ nextSubtaskId: 'gone' })).toBe(0)
    expect(errors.mock.calls).toEqual([
      [
        'listPositions: calculateListPosition error',
        new Error('Could not get previous item by id. previousItemId=gone.'),
      ],
      [
        'listPositions: calculateListPosition error',
        new Error('Could not get next item by id. nextItemId=gone.'),
      ],
    ])
    errors.mockRestore()
  })
})

test('a dated task goes after the last one that is not later', () => {
  const scheduled = (day: string, listPosition: number) => ({
    assigned: mine,
    startAt: allDay(day),
    schedule: { me: { listPosition } },
  })
  const client = new TaskClient({
    TASK: { a: scheduled('01', 1024), b: scheduled('03', 2048), c: { startAt: allDay('01') } },
  })
  const options = { userId: 'me', entityManager: client.entityManager }
  const place = (day: string) =>
    listPositions.calculateNextTaskStartAtScheduleListPosition({
      ...options,
      startAt: allDay(day).date,
    })
  expect(['02', '30', '05'].map(place)).toEqual([1536, 3072, 3072])
  expect(place('01')).toBe(1536)
  const early = { ...options, startAt: '2024-04-30T00:00:00.000Z' }
  expect(listPositions.calculateNextTaskStartAtScheduleListPosition(early)).toBe(0)
  const due = { ...options, dueAt: '2024-05-01T00:00:00.000Z' }
  expect(listPositions.calculateNextTaskDueAtScheduleListPosition(due)).toBe(0)
})

test('new tasks stand last in their day, however often they go before one that is far ahead', () => {
  const dueAt = { date: '2030-01-01T00:00:00.000Z', hasTime: false }
  const passport = { assigned: mine, dueAt, schedule: { me: { dueAtListPosition: 1024 } } }
  const { entityManager } = new TaskClient({ TASK: { passport } })
  const made = Array.from({ length: 130 }, (_, at) => {
    const date = new Date(Date.UTC(2024, 0, 1 + Math.floor(at / 5))).toISOString()
    const values = { taskName: '', projectId: null, dueAt: { date, hasTime: false } }
    return createTask(values, entityManager, { isAlwaysMine: true })
  })
  const places = made.map((task) => task.getScheduleListPosition('me', 'dueAt') ?? 0)
  const isAfterLast = places.map((place, at) => at % 5 === 0 || place > (places[at - 1] ?? 0))
  expect([new Set(places).size, isAfterLast.includes(false)]).toEqual([130, false])
})

test('the lists show what is open, in the order that was made by hand', () => {
  const task = (position: number, attributes: object = {}) => ({
    projectId: 'board',
    groupId: 'group',
    assigned: mine,
    projectListPosition: position,
    urgencyListPosition: -position,
    schedule: { me: { listPosition: position } },
    zones: { me: { zone: 'NOW', listPosition: position } },
    startAt: allDay('01'),
    ...attributes,
  })
  const client = new TaskClient({
    PROJECT: { board: {}, archived: { archived: true }, template: { type: 'TEMPLATE' } },
    GROUP: { group: { projectId: 'board' }, archived: { projectId: 'board', archived: true } },
    TASK: {
      d: task(1),
      c: task(3),
      b: task(3),
      a: task(2, { assigned: [] }),
      free: task(9, { projectId: null, groupId: null, projectListPosition: null }),
      later: task(4, { zones: { me: { zone: 'LATER', listPosition: 4 } }, startAt: null }),
      archived: task(4, { status: 'ARCHIVED' }),
      inArchivedGroup: task(4, { groupId: 'archived' }),
      inMissingGroup: task(4, { groupId: 'missing' }),
      onArchivedBoard: task(4, { projectId: 'archived', groupId: null }),
      onMissingBoard: task(4, { projectId: 'missing', groupId: null }),
      onTemplate: task(4, { projectId: 'template', groupId: null }),
    },
  })
  const { entityManager } = client
  const board = { projectId: 'board', entityManager }
  const ids = (tasks: { map: (get: (each: { id: string }) => string) => string[] }) =>
    tasks.map(({ id }) => id).join(' ')
  const { getProjectOrderedTasks, getScheduleOrderedTasks, getZoneOrderedTasks } = listPositions
  expect(ids(getProjectOrderedTasks({ ...board, taskAttribute: 'groupId' }))).toBe('d a b c later')
  expect(ids(getProjectOrderedTasks({ ...board, taskAttribute: 'urgency' }))).toBe('later b c a d')
  const user = { userId: 'me', entityManager }
  expect(ids(getZoneOrderedTasks({ ...user, zone: 'NOW' }))).toBe('d b c free')
  expect(ids(getScheduleOrderedTasks({ ...user, taskAttribute: 'startAt' }))).toBe('d b c free')
  const nobodys = { userId: 'nobody', entityManager, taskAttribute: 'startAt' } as const
  expect(ids(getScheduleOrderedTasks(nobodys))).toBe('a')
  const all = { ...user, taskAttribute: 'groupId' } as const
  expect(ids(listPositions.getAllOrderedTasks(all))).toBe('free d b c later')
})

test('on a board the place after the last one is known when the board is loaded', () => {
  const { entityManager } = new TaskClient({
    PROJECT: { board: {} },
    GROUP: {
      first: { projectId: 'board', listPosition: 1024 },
      sub: { projectId: 'board', listPosition: 4096, parentId: 'first' },
      unplaced: { projectId: 'board' },
      archived: { projectId: 'board', listPosition: 9000, archived: true },
      other: { projectId: 'other', listPosition: 9000 },
    },
    TASK: {
      a: { projectId: 'board', projectListPosition: 1024, urgencyListPosition: 10 },
      b: { projectId: 'board', projectListPosition: 2048, urgencyListPosition: 20 },
    },
  })
  const place = (projectId: string) => {
    const board = { projectId, entityManager }
    return [
      listPositions.calculateNextTaskGroupListPosition(board),
      listPositions.calculateNextTaskGroupListPosition({ ...board, ignoreTaskId: 'b' }),
      listPositions.calculateNextTaskUrgencyListPosition(board),
      listPositions.calculateNextGroupListPosition(board),
      listPositions.calculateNextGroupListPosition({ ...board, parentId: 'first' }),
    ]
  }
  expect(place('board')).toEqual(Array(5).fill(null))
  const board = entityManager.getCollection('PROJECT').get('board')
  if (board) board.loaded = true
  expect(place('board')).toEqual([3072, 2048, 1044, 5120, 5120])
  expect(place('missing')).toEqual(Array(5).fill(null))
})
