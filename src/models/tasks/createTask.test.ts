import { TaskClient } from '../testing/TaskClient'
import { createTask } from './createTask'

const NOW = '2024-03-12T10:00:00.000Z'

beforeEach(() => jest.useFakeTimers({ now: new Date(NOW) }))
afterEach(() => jest.useRealTimers())

const assign = (...userIds: string[]) =>
  userIds.map((userId) => ({ userId, byUserId: 'me', addedAt: NOW }))

const day = (date: number) => ({ date: `2024-03-${date}T00:00:00.000Z`, hasTime: false })

function createClient() {
  const client = new TaskClient({
    PROJECT: { board: {} },
    TASK: {
      first: {
        projectId: 'board',
        projectListPosition: 0,
        urgencyListPosition: 512,
        assigned: assign('me'),
        startAt: day(12),
        dueAt: day(12),
        schedule: { me: { listPosition: 1, dueAtListPosition: 2 } },
        zones: { me: { zone: 'NEXT', listPosition: 3 } },
      },
    },
  })
  client.get('PROJECT', 'board').loaded = true
  return client
}

test('a new task of the user stands last in all their lists', () => {
  const client = createClient()
  const task = createTask(
    {
      taskName: ' Oil the oak ',
      projectId: 'board',
      groupId: 'todo',
      assignments: assign('anna', 'me'),
      startAt: day(13),
      dueAt: day(14),
    },
    client.entityManager,
    { zone: 'NEXT', urgency: 'HIGH' },
  )
  expect(task.attributes).toMatchObject({
    name: 'Oil the oak',
    createdBy: 'me',
    projectId: 'board',
    groupId: 'todo',
    urgency: 'HIGH',
    assigned: assign('anna', 'me'),
    followers: [{ userId: 'anna' }, { userId: 'me' }],
    startAt: day(13),
    dueAt: day(14),
    projectListPosition: 1024,
    urgencyListPosition: 1536,
    schedule: { me: { listPosition: 1025, dueAtListPosition: 1026 } },
    zones: { me: { zone: 'NEXT', listPosition: 1027 } },
  })
  // The task, and a reminder of each date.
  expect(client.takeSent()).toHaveLength(3)
  expect(client.get('PROJECT', 'board').get('lastUpdatedAt')).toBe(NOW)
})

test.each([
  [false, assign('anna'), {}],
  [true, assign('anna', 'me'), { me: { listPosition: 1025 } }],
])('a task for others is followed by its creator; also theirs: %s', (isAlwaysMine, ...expected) => {
  const { entityManager } = createClient()
  const values = { taskName: 'Rest', projectId: 'board', assignments: assign('anna') }
  const task = createTask({ ...values, startAt: day(13) }, entityManager, { isAlwaysMine })
  expect([task.get('assigned'), task.get('schedule')]).toEqual(expected)
  expect(task.get('followers')).toEqual([{ userId: 'anna' }, { userId: 'me' }])
})

test.each([
  ['unless the user has switched it off', { createDefaultDateReminders: false }, []],
  ['of each date', {}, ['TASK_START 2024-03-12', 'TASK_DUE 2024-03-13']],
])('a new task reminds its maker, %s', (_, settings, expected) => {
  const client = createClient()
  client.get('USER', 'me').set({ settings })
  const dates = { startAt: day(13), dueAt: day(14) }
  const { id } = createTask({ projectId: 'board', ...dates }, client.entityManager)
  const { models } = client.entityManager.getCollection('DATE_REMINDER').filterByEntityId(id)
  const reminders = models.map(({ attributes }) => attributes)
  expect(reminders.map(({ type, remindAt }) => `${type} ${remindAt?.slice(0, 10)}`)).toEqual(
    expected,
  )
})
