import { TaskClient } from '../testing/TaskClient'
import type { PeopleTasksOptions } from './peopleTasks'

/** Noon here, so that it is the same day in every time zone. */
const on = (day: number) => new Date(2024, 4, day, 12).toISOString()

const give = (byUserId: string, userId: string, day?: number) => ({
  byUserId,
  userId,
  ...(day && { addedAt: on(day) }),
})

const createClient = () =>
  new TaskClient({
    PROJECT: { board: {}, template: { type: 'TEMPLATE' } },
    TASK: {
      twice: { assigned: [give('you', 'me', 1), give('you', 'me', 3), give('you', 'me')] },
      done: { status: 'COMPLETED', completedAt: on(6), assigned: [give('you', 'me', 2)] },
      board: { projectId: 'board', assigned: [give('guest', 'me', 4)] },
      else: { assigned: [give('guest', 'me', 4)] },
      archived: { status: 'ARCHIVED', archivedAt: on(8), assigned: [give('you', 'me', 1)] },
      template: { projectId: 'template', assigned: [give('you', 'me', 1)] },
      own: { createdBy: 'me', createdAt: on(5) },
      self: { createdBy: 'me', createdAt: on(5), assigned: [give('me', 'me', 5)] },
    },
  })

/** What "me" got from "you"; on boards from "guest" too, who is no contact. */
const received = {
  userIdsForProjectlessTasks: ['me'],
  userIdsForProjectTasks: ['me'],
  byUserIdsForProjectlessTasks: ['you'],
  byUserIdsForProjectTasks: ['you', 'guest'],
  orderTasks: true,
}

const sent = {
  userIdsForProjectlessTasks: ['you'],
  userIdsForProjectTasks: ['you'],
  byUserIdsForProjectlessTasks: ['me'],
  byUserIdsForProjectTasks: ['me'],
  filterByCreatedAt: true,
}

test.each<[string, Omit<PeopleTasksOptions, 'entityManager'>, string]>([
  ['what was received, the latest first', received, 'done board twice'],
  ['archived tasks alone', { ...received, filterByArchived: true }, 'archived'],
  [
    'archived tasks by when they were archived',
    {
      ...received,
      filterByArchived: true,
      periodStart: new Date(on(1)),
      periodEnd: new Date(on(7)),
    },
    '',
  ],
  [
    'a period with both its ends',
    { ...received, periodStart: new Date(on(3)), periodEnd: new Date(on(4)) },
    'board twice',
  ],
  [
    'a period without its ends',
    {
      ...received,
      periodStart: new Date(on(3)),
      periodEnd: new Date(on(5)),
      rangeInclusivity: '()',
    },
    'board',
  ],
  ['a private task that nobody was given, from its creation', sent, 'own'],
  ['only what was given', { ...sent, filterByCreatedAt: false }, ''],
])('the people view shows %s', (_, options, expected) => {
  const { entityManager } = createClient()
  const tasks = entityManager.getCollection('TASK').getPeopleTasks({ ...options, entityManager })
  expect(tasks.map(({ id }) => id).join(' ')).toBe(expected)
})

test('days are those of the exchange, and of the completion for completed tasks', () => {
  const groups = createClient().entityManager.getCollection('TASK').groupForPeopleView(received)
  expect([...groups].map(([day, tasks]) => [day, ...tasks.map(({ id }) => id)])).toEqual([
    ['20240501', 'archived', 'template'],
    ['20240503', 'twice'],
    ['20240504', 'board'],
    ['20240506', 'done'],
  ])
})
