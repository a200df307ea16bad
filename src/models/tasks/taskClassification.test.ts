import { TaskClient } from '../testing/TaskClient'
import { addAssignee } from './taskAssignment'
import { maybeCalculateNextTaskGroupListPosition } from './taskCategory'
import {
  updateHideTaskName,
  updateImportance,
  updateSize,
  updateUrgency,
} from './taskClassification'
import { updateZone } from './taskPlanner'

const NOW = '2024-03-12T10:00:00.000Z'

beforeEach(() => jest.useFakeTimers({ now: new Date(NOW) }))
afterEach(() => jest.useRealTimers())

test('importance, effort and urgency are sent when they change', () => {
  const client = new TaskClient({
    PROJECT: { board: {} },
    TASK: {
      task: {},
      onBoard: { projectId: 'board', urgencyListPosition: 9000 },
      last: { projectId: 'board', urgencyListPosition: 1024 },
      elsewhere: { projectId: 'unknown', urgencyListPosition: 1024 },
    },
  })
  const { entityManager, task } = client
  client.get('PROJECT', 'board').loaded = true
  updateImportance(task, entityManager, 'NORMAL')
  updateImportance(task, entityManager, 'HIGH')
  updateSize(task, entityManager, 'MEDIUM')
  updateSize(task, entityManager, 'LARGE')
  updateUrgency(task, entityManager, 'NORMAL')
  updateUrgency(task, entityManager, 'VHIGH')
  updateUrgency(client.get('TASK', 'onBoard'), entityManager, 'VHIGH')
  updateUrgency(client.get('TASK', 'elsewhere'), entityManager, 'HIGH')
  expect(client.takeSent()).toEqual([
    ['task', ['/importance', 'HIGH']],
    ['task', ['/size', 'LARGE']],
    ['task', ['/urgency', 'VHIGH']],
    ['onBoard', ['/urgency', 'VHIGH'], ['/urgencyListPosition', 2048]],
    ['elsewhere', ['/urgency', 'HIGH'], ['/urgencyListPosition', null]],
  ])
  expect(client.get('PROJECT', 'board').get('lastUpdatedAt')).toBe(NOW)
})

test('a picture can stand for the name of its task', () => {
  const picture = { largeUrl: 'large', smallUrl: null, attachmentId: 'a' }
  const client = new TaskClient({
    TASK: { task: { coverImage: { ...picture, hideTaskName: false, more: 1 } }, bare: {} },
  })
  updateHideTaskName(client.task, client.entityManager, true)
  updateHideTaskName(client.get('TASK', 'bare'), client.entityManager, true)
  expect(client.takeSent()).toEqual([['task', ['/coverImage', { ...picture, hideTaskName: true }]]])
})

test('a user plans a task at the end of a zone, for nobody else', () => {
  const planned = { zone: 'NOW', listPosition: 1024 }
  const assigned = [{ userId: 'me', byUserId: 'me', addedAt: NOW }]
  const client = new TaskClient({
    TASK: { task: { zones: { other: planned } }, held: { assigned, zones: { me: planned } } },
  })
  const { entityManager, task } = client
  updateZone(task, entityManager, null)
  updateZone(task, entityManager, 'NOW')
  updateZone(task, entityManager, 'NOW')
  expect(task.get('zones')).toEqual({ other: planned, me: { zone: 'NOW', listPosition: 2048 } })
  updateZone(task, entityManager, null)
  expect(task.get('zones')).toEqual({ other: planned })
  expect(client.takeSent()).toEqual([
    ['task', ['/zones/_p0/zone', 'NOW'], ['/zones/_p0/listPosition', 2048]],
    ['task', ['/zones/_p0', undefined]],
  ])
})

test('whoever gets a task follows it and counts as spoken to', () => {
  const client = new TaskClient({
    USER: { me: { contacts: [{ userId: 'other', status: 'CURRENT' }] } },
    PROJECT: { board: {} },
    TASK: { task: { projectId: 'board' } },
  })
  const { entityManager, task } = client
  addAssignee(task, entityManager, 'other')
  expect(addAssignee(task, entityManager, 'other')).toBe(false)
  const assignment = { userId: 'other', byUserId: 'me', addedAt: NOW }
  expect(client.takeSent()).toEqual([['task', ['/assigned/_p0', assignment]]])
  expect(task.get('followers')).toEqual([{ userId: 'other' }])
  expect(entityManager.user?.getContact('other')?.lastInteractedAt).toBe(NOW)
  expect(client.get('PROJECT', 'board').get('lastUpdatedBy')).toBe('me')
})

test.each([
  ['to another category', 'b', 'board', false, 2048],
  ['to a sub-category of its own', 'sub', 'board', false, undefined],
  ['to a sub-category with a column of its own', 'sub', 'board', true, 2048],
  ['out of all categories', null, 'board', false, 2048],
  ['to another board', null, 'other', false, 0],
  ['to no board', null, null, false, null],
])(
  'a task that moves %s gets a new place where it must',
  (_, groupId, projectId, hasSubColumns, expected) => {
    const client = new TaskClient({
      PROJECT: { board: { allowWorkflowSubCategories: hasSubColumns }, other: {} },
      GROUP: { a: {}, b: {}, sub: { parentId: 'a' } },
      TASK: {
        task: { projectId: 'board', groupId: 'a', projectListPosition: 5000 },
        last: { projectId: 'board', projectListPosition: 1024 },
      },
    })
    for (const id of ['board', 'other']) client.get('PROJECT', id).loaded = true
    const options = {
      projectId,
      groupId,
      ignoreTaskId: 'task',
      entityManager: client.entityManager,
    }
    expect(maybeCalculateNextTaskGroupListPosition(client.task, options)).toBe(expected)
  },
)
