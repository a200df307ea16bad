import type { ApiResponse, Done } from '../../../api/types'
import { TaskClient } from '../../../models/testing/TaskClient'
import { UNSEEN_MARKER } from './feedGrouping'
import { type FeedFilter, NO_FILTER, ProjectFeed } from './ProjectFeed'

/** "9A" is entry 9 of task A, "9" one of the board itself. */
const toRecord = (entry: string) => ({
  _id: entry.charAt(0),
  taskId: entry.charAt(1) || null,
  projectId: 'board',
  type: 'UPDATE_NOTES',
})

const read = (text: string) => text.split(' ').filter(Boolean).map(toRecord)

type Query = Parameters<ReturnType<TaskClient['entityManager']['getAPI']>['getTaskFeedItems']>[0]

/** A board's history whose pages the test hands out. Of the tasks, only A and B are held. */
function openFeed({ held = '', lastSeen = '', filter = {} as Partial<FeedFilter> } = {}) {
  const client = new TaskClient({
    TASK: { A: {}, B: {} },
    USER: {
      me: { projectSettings2: lastSeen && { board: { lastSeenProjectFeedItemId: lastSeen } } },
    },
  })
  const items = client.entityManager.getCollection('TASK_FEED_ITEM')
  items.add(read(held) as object[], { silent: true })
  const api = client.entityManager.getAPI()
  const queries: Query[] = []
  const waiting: Done[] = []
  jest.spyOn(api, 'getTaskFeedItems').mockImplementation((query, done) => {
    queries.push(query)
    waiting.push(done)
    return { abort: () => done({ status: 0, body: null }) }
  })
  const refuse = (status: number) => ({ status, body: { error: {} } })
  const taskAnswer: { current: ApiResponse } = { current: refuse(404) }
  jest.spyOn(api, 'getEntity').mockImplementation((_, done) => {
    done(taskAnswer.current)
    return { abort() {} }
  })
  const feed = new ProjectFeed(client.entityManager, 'board', { ...NO_FILTER, ...filter })
  const close = feed.listen()
  return {
    client,
    feed,
    close,
    queries,
    taskAnswer,
    refuse,
    list: () =>
      feed.blocks.map((block) => (block === UNSEEN_MARKER ? '|' : block.join(''))).join(' '),
    answer: (page: string, more = false, at = waiting.length - 1) =>
      waiting[at]?.({ status: 200, body: { taskFeedItems: read(page), more } }),
    fail: () => waiting.at(-1)?.({ status: 0, body: null }),
    arrive: (entry: string, more: object = {}) =>
      void items.add({ ...toRecord(entry), ...more } as object),
    getLastSeen: () =>
      client.entityManager.user?.getProjectSettings2('board')?.lastSeenProjectFeedItemId,
  }
}

// The store's mark is taken back a turn later.
afterAll(() => new Promise((resolve) => setImmediate(resolve)))

test('what is held shows until the first page is there; older pages follow it', () => {
  // X may be deleted.
  const { feed, list, answer, queries } = openFeed({ held: '9X 8A 7B', lastSeen: '7' })
  expect([list(), feed.loading]).toEqual(['8 | 7', true])
  answer('9A 8A 7B 6', true)
  expect([list(), feed.lastNewId, feed.loading]).toEqual(['98 | 7 6', '9', false])
  feed.maybeFetchMoreFeedItems()
  feed.maybeFetchMoreFeedItems()
  answer('5B 4B')
  feed.maybeFetchMoreFeedItems()
  expect([list(), feed.more]).toEqual(['98 | 7 6 54', false])
  expect(queries).toEqual([{ projectId: 'board' }, { projectId: 'board', lt: '6' }])
})

test('the newest entry is noted once as seen, and never an older one', () => {
  const { client, feed, answer, getLastSeen } = openFeed({ lastSeen: '7' })
  answer('9A 8A', true)
  feed.maybeFetchMoreFeedItems()
  answer('5')
  feed.refresh()
  answer('9A 8A')
  expect([getLastSeen(), client.takeSent()]).toEqual(['9', [expect.anything()]])
  const narrowed = openFeed({ lastSeen: '7', filter: { kinds: ['task-notes'] } })
  narrowed.answer('5A')
  expect([narrowed.getLastSeen(), narrowed.client.takeSent()]).toEqual(['7', []])
})

test('entries of deleted tasks are left out, those of closed ones stay', () => {
  const { feed, list, answer, taskAnswer, refuse, queries } = openFeed({ held: '9X 8X' })
  // A page without anything to show leads on to the next one.
  answer('9X 8X', true)
  expect([list(), queries.length]).toEqual(['', 2])
  taskAnswer.current = refuse(403)
  answer('7X 6A')
  expect([list(), queries[1]?.lt, feed.canRefresh]).toEqual(['7 6', '8', false])
})

test.each([0, 404, 429, 502])(
  'nothing is passed over when no service answers for a task but a %i, and the same page is asked for again',
  (status) => {
    const { feed, list, answer, fail, taskAnswer, refuse, queries } = openFeed()
    answer('9A', true)
    feed.maybeFetchMoreFeedItems()
    taskAnswer.current = { status, body: null }
    answer('8X 7A', true)
    expect([list(), feed.loadingError, feed.more]).toEqual(['9', true, true])
    feed.retry()
    fail()
    feed.retry()
    taskAnswer.current = refuse(403)
    answer('8X 7A')
    expect([list(), feed.loadingError]).toEqual(['9 8 7', false])
    expect(queries.map(({ lt }) => lt)).toEqual([undefined, '9', '9', '9'])
  },
)

test('an answer that comes after a refresh, or after the end, changes nothing', () => {
  const { feed, list, answer, close } = openFeed()
  answer('5A', true)
  feed.maybeFetchMoreFeedItems()
  feed.refresh()
  answer('4A', true, 1)
  expect([list(), feed.loading]).toEqual(['5', true])
  answer('6B 5A')
  expect(list()).toBe('6 | 5')
  feed.refresh()
  close()
  answer('7')
  expect(list()).toBe('6 | 5')
})

test('what others do meanwhile is offered, if the filter wants it', () => {
  const filter = { userId: 'ann', kinds: ['task-completed', 'task-attachment-added'] }
  const { feed, answer, fail, arrive } = openFeed({ filter })
  answer('5A', true)
  feed.maybeFetchMoreFeedItems()
  answer('4A', true)
  const byAnn = { user: { _id: 'ann' } }
  const status = { ...byAnn, type: 'UPDATE_STATUS' }
  const comment = { ...byAnn, type: 'UPDATE_COMMENTS_ADD' }
  const unwanted = [
    byAnn,
    comment,
    { ...status, data: { value: 'ON_HOLD' } },
    { ...status, data: { value: 'COMPLETED' }, projectId: 'other' },
    { ...status, data: { value: 'COMPLETED' }, user: { _id: 'bob' } },
  ]
  unwanted.forEach((more, at) => {
    arrive(`${String.fromCharCode(97 + at)}A`, more)
  })
  expect(feed.canRefresh).toBe(false)
  arrive('xA', { ...comment, data: { hasAttachment: true } })
  expect(feed.canRefresh).toBe(true)
  feed.maybeFetchMoreFeedItems()
  answer('3A')
  expect(feed.canRefresh).toBe(true)
  feed.refresh()
  expect(feed.canRefresh).toBe(false)
  // It is still to be had.
  fail()
  expect(feed.canRefresh).toBe(true)
  feed.refresh()
  arrive('yA', { ...status, data: { value: 'COMPLETED' } })
  answer('xA 5A')
  expect(feed.canRefresh).toBe(true)
  // Its task went to somebody else.
  feed.refresh()
  answer('xA 5A')
  expect(feed.canRefresh).toBe(false)
})
