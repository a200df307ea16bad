import { TaskClient } from '../testing/TaskClient'
import { planTask } from './taskPlanner'

test('planning a task that wasn’t the user’s assigns it first, and puts it last in its zone', () => {
  const zones = { me: { zone: 'NEXT', listPosition: 2048 } }
  const client = new TaskClient({
    PROJECT: { board: {} },
    TASK: {
      task: { projectId: 'board' },
      other: { projectId: 'board', assigned: [{ userId: 'me' }], zones },
    },
  })
  planTask(client.task, client.entityManager, null)
  expect(client.takeSent()).toEqual([])
  planTask(client.task, client.entityManager, 'NEXT')
  expect(client.takeSent()).toEqual([
    ['task', ['/assigned/_p0', expect.objectContaining({ userId: 'me', byUserId: 'me' })]],
    ['task', ['/zones/_p0/zone', 'NEXT'], ['/zones/_p0/listPosition', 3072]],
  ])
  planTask(client.task, client.entityManager, 'NEXT')
  expect(client.takeSent()).toEqual([])
  planTask(client.task, client.entityManager, null)
  expect(client.takeSent()).toEqual([['task', ['/zones/_p0', undefined]]])
})
