import { TaskClient } from '../testing/TaskClient'
import type { TaskAttributes, TaskStatus } from './taskAttributes'
import { addCongrats, updatePercentComplete, updateStatus } from './taskStatus'

const NOW = '2024-03-12T10:00:00.000Z'
const EARLIER = '2024-03-01T10:00:00.000Z'

const repeats = { type: 'DAY', frequency: 1, start: { date: EARLIER, hasTime: true } } as const

const COMPLETED_EARLIER: Partial<TaskAttributes> = {
  status: 'COMPLETED',
  percentComplete: 100,
  completedAt: EARLIER,
  completedBy: 'other',
  congrats: [{ userId: 'other', addedAt: EARLIER }],
  congratsSeen: { other: true },
}

const NOT_COMPLETED = { completedAt: null, completedBy: null }
const NOT_ARCHIVED = { archivedAt: null, archivedBy: null }
const COMPLETED_NOW = { completedAt: NOW, completedBy: 'me', repeats: null, ...NOT_ARCHIVED }
const NO_CONGRATS = { congrats: [], congratsSeen: {} }

function start(task: Partial<TaskAttributes>): TaskClient {
  jest.useFakeTimers({ now: new Date(NOW) })
  return new TaskClient({
    USER: { me: { completedTasksAchievementCurrentCount: 4 } },
    PROJECT: { board: {} },
    TASK: { task: { projectId: 'board', repeats, ...task } },
  })
}

afterEach(() => jest.useRealTimers())

type Case = {
  task: Partial<TaskAttributes>
  /** A status to set, or a percentage. */
  change: TaskStatus | number
  sent?: Record<string, unknown>
  /** What the task is afterwards, besides what was sent. */
  local?: Partial<TaskAttributes>
  isCounted?: boolean
}

const CASES: Record<string, Case> = {
  'a task is completed': {
    task: {},
    change: 'COMPLETED',
    sent: { percentComplete: 100, status: 'COMPLETED' },
    local: COMPLETED_NOW,
    isCounted: true,
  },
  'a task that is done is completed': {
    task: { status: 'ON_HOLD', percentComplete: 100 },
    change: 'COMPLETED',
    sent: { status: 'COMPLETED' },
    local: COMPLETED_NOW,
    isCounted: true,
  },
  'an archived task goes on hold': {
    task: { status: 'ARCHIVED', percentComplete: 40, archivedAt: EARLIER, archivedBy: 'other' },
    change: 'ON_HOLD',
    sent: { status: 'ON_HOLD' },
    local: { ...NOT_COMPLETED, ...NOT_ARCHIVED, repeats },
  },
  'a completed task starts anew': {
    task: COMPLETED_EARLIER,
    change: 'NOT_STARTED',
    sent: { percentComplete: 0, status: 'NOT_STARTED' },
    local: { ...NOT_COMPLETED, ...NO_CONGRATS },
  },
  'a completed task is archived': {
    task: COMPLETED_EARLIER,
    change: 'ARCHIVED',
    sent: { status: 'ARCHIVED' },
    local: {
      ...NO_CONGRATS,
      percentComplete: 100,
      completedAt: EARLIER,
      completedBy: 'other',
      archivedAt: NOW,
      archivedBy: 'me',
    },
  },
  'a task gets the status that it has': { task: COMPLETED_EARLIER, change: 'COMPLETED' },
  'work begins': {
    task: {},
    change: 50,
    sent: { percentComplete: 50, status: 'IN_PROGRESS' },
    local: { ...NOT_COMPLETED, repeats },
  },
  'work goes on': {
    task: { status: 'IN_PROGRESS', percentComplete: 50 },
    change: 60,
    sent: { percentComplete: 60 },
  },
  'work ends': {
    task: { status: 'IN_PROGRESS', percentComplete: 50 },
    change: 100,
    sent: { percentComplete: 100, status: 'COMPLETED' },
    local: COMPLETED_NOW,
  },
  'work goes back to the beginning': {
    task: COMPLETED_EARLIER,
    change: 0,
    sent: { percentComplete: 0, status: 'NOT_STARTED' },
    local: { ...NOT_COMPLETED, congratsSeen: { other: true } },
  },
  'a waiting task is taken up at the percentage that it has': {
    task: { status: 'ON_HOLD', percentComplete: 30 },
    change: 30,
    sent: { status: 'IN_PROGRESS' },
  },
  'work begins at its very beginning': {
    task: { percentComplete: 30 },
    change: 0,
    sent: { percentComplete: 0, status: 'IN_PROGRESS' },
  },
  'a completed task gets the percentage that it has': { task: COMPLETED_EARLIER, change: 100 },
}

test.each(Object.entries(CASES))('%s', (_, { task, change, sent, local, isCounted }) => {
  const client = start(task)
  if (typeof change === 'number') updatePercentComplete(client.task, client.entityManager, change)
  else updateStatus(client.task, client.entityManager, change)
  const patches = Object.entries(sent ?? {}).map(([name, value]) => [`/${name}`, value])
  expect(client.takeSent()).toEqual(sent ? [['task', ...patches]] : [])
  expect(client.task.attributes).toMatchObject({ ...task, ...sent, ...local })
  const { completedTasksAchievementCurrentCount: count } = client.get('USER', 'me').attributes
  expect(count).toBe(isCounted ? 5 : 4)
  expect(client.get('PROJECT', 'board').get('lastUpdatedBy')).toBe(sent ? 'me' : undefined)
})

test('one user congratulates once', () => {
  const client = start(COMPLETED_EARLIER)
  addCongrats(client.task, client.entityManager)
  addCongrats(client.task, client.entityManager)
  const congratulation = { userId: 'me', addedAt: NOW }
  expect(client.takeSent()).toEqual(Array(2).fill(['task', ['/congrats/_p0', congratulation]]))
  expect(client.task.get('congrats').map(({ userId }) => userId)).toEqual(['other', 'me'])
})
