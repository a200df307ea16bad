import type { EntityType } from '../../entities/EntityTypes'
import { i18n } from '../../i18n/i18n'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts } from '../../platform/alerts/index.node'
import { countMoreTasks, getRecentBoards } from './homeData'
import { MyPlannerData } from './MyPlannerData'
import { keepPlanner } from './plannerAtLeaving'
import { RecentBoardsData } from './RecentBoardsData'
import { toggleCompletion } from './toggleCompletion'

type Zone = 'NOW' | 'NEXT' | 'LATER'

const mine = (zone: Zone, listPosition: number, more: object = {}) => ({
  name: 'Task',
  assigned: [{ userId: 'me', byUserId: 'me' }],
  zones: { me: { zone, listPosition } },
  ...more,
})

/** So many tasks in each zone, the last one first in the user's order. */
function createClient(counts: Partial<Record<Zone, number>>): TaskClient {
  const tasks: Record<string, object> = {}
  for (const [zone, count = 0] of Object.entries(counts)) {
    for (let i = 1; i <= count; i += 1) tasks[`${zone}${i}`] = mine(zone as Zone, -i)
  }
  return new TaskClient({ TASK: tasks })
}

test.each([
  ['nothing planned', {}, 'NOW', [], 0, 0],
  ['only a later zone', { NEXT: 5 }, 'NEXT', ['NEXT5', 'NEXT4', 'NEXT3'], 5, 2],
  ['two zones', { NOW: 2, LATER: 4 }, 'NOW', ['NOW2', 'NOW1'], 2, 4],
  ['all in sight', { NOW: 3 }, 'NOW', ['NOW3', 'NOW2', 'NOW1'], 3, 0],
])('the planner with %s', (_, counts, zone, ids, zoneTasksCount, more) => {
  const { value } = new MyPlannerData(createClient(counts).entityManager)
  expect(value).toMatchObject({ zone, zoneTasksCount })
  expect(value.zoneTasks.map(({ id }) => id)).toEqual(ids)
  expect(countMoreTasks(value)).toBe(more)
})

test('the planner follows the tasks, and is drawn again only for something new', () => {
  const client = createClient({ NOW: 1, NEXT: 1 })
  client.hold({ TASK: { other: { name: 'Of somebody else' } } })
  const planner = new MyPlannerData(client.entityManager)
  const stop = planner.listen()
  let changes = 0
  planner.on('change', () => {
    changes += 1
  })
  const ids = () => planner.value.zoneTasks.map(({ id }) => id)

  client.get('TASK', 'other').set('name', 'Renamed')
  client.get('TASK', 'NOW1').set('name', 'Renamed')
  expect(changes).toBe(0)
  client.hold({ TASK: { added: mine('NOW', 7) } })
  expect(ids()).toEqual(['NOW1', 'added'])
  client.get('TASK', 'added').updateStatus(client.entityManager, 'ARCHIVED')
  expect(ids()).toEqual(['NOW1'])
  client.get('TASK', 'NOW1').set('deleted', true)
  expect(planner.value).toMatchObject({ zone: 'NEXT', zoneTasksCount: 1, allZoneTasksCount: 1 })
  expect(changes).toBe(3)
  stop()
  client.get('TASK', 'NEXT1').set('deleted', true)
  expect(ids()).toEqual(['NEXT1'])
})

test('a start shows the planner as it was left, and reads the tasks after that', () => {
  jest.useFakeTimers()
  globalThis.requestAnimationFrame = (draw) => setTimeout(draw, 16) as unknown as number
  const left = createClient({ NOW: 4, NEXT: 1 })
  keepPlanner(new MyPlannerData(left.entityManager).value, left.entityManager)

  const stored = createClient({ NOW: 2 }).entityManager.getCollection('TASK').models
  const client = createClient({})
  const tasks = client.entityManager.getCollection('TASK')
  tasks.addLate(() => stored)
  const planner = new MyPlannerData(client.entityManager)
  // A load may bring another store at once: nobody needs the tasks of the first one.
  planner.listen()()
  jest.runAllTimers()
  planner.listen()
  expect(tasks.isLate).toBe(true)
  expect(planner.value).toMatchObject({ zone: 'NOW', zoneTasksCount: 4, allZoneTasksCount: 5 })
  expect(planner.value.zoneTasks.map((task) => [task.id, task.get('name')])).toEqual([
    ['NOW4', 'Task'],
    ['NOW3', 'Task'],
    ['NOW2', 'Task'],
  ])
  jest.runAllTimers()
  expect(planner.value.zoneTasks).toEqual([tasks.get('NOW2'), tasks.get('NOW1')])
  jest.useRealTimers()

  const other = createClient({})
  other.entityManager.getCollection('TASK').addLate(() => [])
  other.entityManager.user?.set('_id', 'somebody else')
  expect(new MyPlannerData(other.entityManager).value.zoneTasks).toEqual([])
})

const at = (day: number) => ({ lastOpenedAt: new Date(Date.UTC(2030, 0, day)).toISOString() })

test('the ten boards that were opened last, of all kinds', () => {
  const days = Array.from({ length: 9 }, (_, index) => index + 1)
  const client = new TaskClient({
    PROJECT: {
      ...Object.fromEntries(days.map((day) => [`board${day}`, { name: 'Board' }])),
      linked: { parentBoardId: 'map' },
      archived: { archived: true },
      template: { type: 'TEMPLATE' },
      unopened: {},
    },
    PAPER: { map: { type: 'NORMAL' }, mapTemplate: { type: 'TEMPLATE' } },
    PROJECT_BOARD: { whiteboard: { type: 'NORMAL' } },
  })
  const opened = Object.fromEntries(days.map((day) => [`board${day}`, at(day)]))
  client.entityManager.user?.set({
    projectSettings2: { ...opened, linked: at(20), archived: at(20), template: at(20) },
    paperSettings2: { map: at(5), mapTemplate: at(20) },
    projectBoardSettings2: { whiteboard: at(12) },
  })
  const recent = new RecentBoardsData(client.entityManager)
  const ids = () => recent.value.map(({ id }) => id)
  const expected = ['whiteboard', 'board9', 'board8', 'board7', 'board6', 'board5', 'map']
  expect(ids()).toEqual([...expected, 'board4', 'board3', 'board2'])

  recent.listen()
  client.entityManager.user?.set('paperSettings2', { map: at(15) })
  client.get('PROJECT', 'board9').set('archived', true)
  expect(ids().slice(0, 3)).toEqual(['map', 'whiteboard', 'board8'])
  client.entityManager.user = null
  expect(getRecentBoards(client.entityManager)).toEqual([])
})

describe('the check box of a task', () => {
  const permissions = (value: string) => ({ task: { value } })
  const press = (client: TaskClient, shown = client.task) =>
    toggleCompletion(shown, {
      entityManager: client.entityManager,
      navigation: { navigate() {} },
      t: i18n.t,
    })
  const hold = (task: object, settings: Record<string, unknown> = {}) => {
    const client = new TaskClient({ TASK: { task: mine('NOW', 1, task) } })
    client.entityManager.user?.set('settings', settings)
    return client
  }

  test.each<[string, string, Record<string, unknown>]>([
    ['NOT_STARTED', 'COMPLETED', {}],
    ['NOT_STARTED', 'ARCHIVED', { autoArchiveTasks: true }],
    ['COMPLETED', 'NOT_STARTED', { autoArchiveTasks: true }],
  ])('makes %s %s with %j', (status, expected, settings) => {
    const client = hold({ status, permissions: permissions('YES') }, settings)
    press(client)
    expect(client.task.get('status')).toBe(expected)
  })

  test('leaves a task completed that was done since its row was kept', () => {
    const client = hold({ status: 'COMPLETED', permissions: permissions('YES') })
    press(
      client,
      client.entityManager.getCollection('TASK').build({ _id: 'task', status: 'NOT_STARTED' }),
    )
    expect(client.takeSent()).toEqual([])
  })

  test('changes nothing that the user may not change, and says so', () => {
    const client = hold({ permissions: permissions('NO') })
    press(client)
    expect(client.takeSent()).toEqual([])
    expect(alerts.pop()?.title).toBe('Sorry')
  })
})

test.each<EntityType>(['PROJECT', 'GROUP'])('archiving its %s takes a task away', (type) => {
  const idName = type === 'PROJECT' ? 'projectId' : 'groupId'
  const client = new TaskClient({
    [type]: { place: {} },
    TASK: { task: mine('NOW', 1, { [idName]: 'place' }) },
  })
  const planner = new MyPlannerData(client.entityManager)
  planner.listen()
  expect(planner.value.zoneTasksCount).toBe(1)
  client.get(type, 'place').set({ archived: true } as never)
  expect(planner.value).toMatchObject({ zoneTasksCount: 0, allZoneTasksCount: 0 })
})

test('a task that comes before its board and category shows once they are there', () => {
  const task = mine('NOW', 1, { projectId: 'board', groupId: 'category' })
  const client = new TaskClient({ TASK: { task } })
  const planner = new MyPlannerData(client.entityManager)
  planner.listen()
  client.hold({ PROJECT: { board: {} } })
  expect(planner.value.zoneTasksCount).toBe(0)
  client.hold({ GROUP: { category: {} } })
  expect(planner.value.zoneTasksCount).toBe(1)
})
