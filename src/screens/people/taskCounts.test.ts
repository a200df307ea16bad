import { LiveTaskList } from '../../models/tasks/LiveTaskList'
import { TaskClient } from '../../models/testing/TaskClient'
import { countTasks, placeCounted } from './taskCounts'

/** "me>ann" is a task that the user gave to Ann. */
const given = (...pairs: string[]) => ({
  assigned: pairs.map((pair) => {
    const [byUserId, userId] = pair.split('>')
    return { userId, byUserId, addedAt: '2024-05-01T12:00:00.000Z' }
  }),
})

const PROJECT = { board: {}, old: { archived: true } }

const write = (counts: ReadonlyMap<string, number>) =>
  [...counts]
    .map(([id, count]) => `${id}${count}`)
    .sort()
    .join(' ')

const count = (list: LiveTaskList) => {
  const { sent, received } = countTasks(list.value, 'me')
  return [write(sent), write(received)]
}

test.each<[string, object, string, string]>([
  ['given to two', given('me>ann', 'me>bo'), 'ann1 bo1 me1', ''],
  ['passed on', given('ann>me', 'me>bo'), 'bo1 me1', 'ann1 me1'],
  ['given twice to the same person', given('me>ann', 'me>ann'), 'ann1 me1', ''],
  ['taken by oneself', given('me>me'), '', ''],
  ['among others', given('ann>ann', 'ann>bo'), '', ''],
  ['left over', given(), 'me1', ''],
  ['left over on a board', { ...given(), projectId: 'board' }, '', ''],
  ['completed', { ...given('me>ann'), projectId: 'board', status: 'COMPLETED' }, 'ann1 me1', ''],
  ['archived', { ...given('me>ann'), status: 'ARCHIVED' }, '', ''],
  ['on an archived board', { ...given('me>ann'), projectId: 'old' }, '', ''],
  ['on an unknown board', { ...given('me>ann'), projectId: 'gone' }, '', ''],
])('a task %s', (_, task, sent, received) => {
  const { entityManager } = new TaskClient({ PROJECT, TASK: { task } })
  expect(count(new LiveTaskList(entityManager, placeCounted))).toEqual([sent, received])
})

test('whatever changes, the counts are those of a fresh look', async () => {
  const TASK = { a: given('me>ann'), b: { ...given('ann>me'), projectId: 'board' }, c: given() }
  const client = new TaskClient({ PROJECT, TASK })
  const list = new LiveTaskList(client.entityManager, placeCounted)
  const stop = list.listen()
  const set = (id: string, attributes: object) => () => client.get('TASK', id).set(attributes)
  const steps: [() => unknown, string, string][] = [
    [set('a', given('me>ann', 'me>bo')), 'ann1 bo1 me2', 'ann1 me1'],
    [set('a', given('me>bo')), 'bo1 me2', 'ann1 me1'],
    [() => client.hold({ TASK: { d: { projectId: 'board' } } }), 'bo1 me2', 'ann1 me1'],
    [set('d', given('me>ann')), 'ann1 bo1 me3', 'ann1 me1'],
    [set('c', { status: 'ARCHIVED' }), 'ann1 bo1 me2', 'ann1 me1'],
    [set('c', { status: 'NOT_STARTED' }), 'ann1 bo1 me3', 'ann1 me1'],
    [() => client.get('PROJECT', 'board').set('archived', true), 'bo1 me2', ''],
    [() => client.get('PROJECT', 'board').set('archived', false), 'ann1 bo1 me3', 'ann1 me1'],
    [set('a', { deleted: true }), 'ann1 me2', 'ann1 me1'],
  ]
  for (const [change, sent, received] of steps) {
    change()
    await new Promise((resolve) => setImmediate(resolve))
    expect(count(list)).toEqual([sent, received])
  }
  stop()
})
