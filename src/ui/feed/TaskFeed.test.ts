import type { Done } from '../../api/types'
import { EventBus } from '../../basics/eventBus'
import type { CommentRecord } from '../../models/attributeTypes'
import type { TaskFeedItemAttributes } from '../../models/tasks/history/taskFeedItemAttributes'
import { TaskClient } from '../../models/testing/TaskClient'
import { TaskFeed, type TaskFeedFilter } from './TaskFeed'

/** An entry of the minute that its id names; with a `value`, the comment of that id. */
const entry = (id: string, value?: string): Partial<TaskFeedItemAttributes> => ({
  _id: id,
  taskId: 'task',
  type: value ? 'UPDATE_COMMENTS_ADD' : 'UPDATE_NAME',
  data: { value },
  createdAt: `2024-03-12T10:${id}:00.000Z`,
})

const comment = (_id: string, minute: string): CommentRecord => ({
  _id,
  addedBy: 'me',
  addedAt: `2024-03-12T10:${minute}:00.000Z`,
  text: 'Hello',
})

/** A feed whose pages the test hands out: `asked` has the cursor of each request. */
function openFeed(held: object[] = [], filter: TaskFeedFilter = 'all') {
  const client = new TaskClient({ TASK: { task: { projectId: 'board' } } })
  const items = client.entityManager.getCollection('TASK_FEED_ITEM')
  items.add(held, { silent: true })
  const asked: (string | undefined)[] = []
  const waiting: Done[] = []
  jest
    .spyOn(client.entityManager.getAPI(), 'getTaskFeedItems')
    .mockImplementation(({ lt }, done) => {
      asked.push(lt)
      waiting.push(done)
      return { abort: () => waiting.shift()?.({ status: 0, body: null }) }
    })
  const feed = new TaskFeed(client.entityManager, client.task, filter)
  const leave = feed.listen()
  const list = (each = feed) =>
    each.taskFeedItems.map((item) => (item.isPersisted() === false ? 'new' : item.id)).join(' ')
  const answer = (ids: string[], more = false) =>
    waiting.shift()?.({ status: 200, body: { taskFeedItems: ids.map((id) => entry(id)), more } })
  const fail = () => waiting.shift()?.({ status: 0, body: null })
  const write = (written: CommentRecord) => {
    client.task.set({ comments: [...client.task.get('comments'), written] })
    feed.onAddComment(written)
  }
  return { client, items, asked, waiting, feed, leave, list, answer, fail, write }
}

test('held entries show at once, and older ones come page by page', () => {
  const { feed, asked, list, answer } = openFeed([entry('50'), { ...entry('49'), taskId: 'other' }])
  expect([list(), feed.loading]).toEqual(['50', true])
  answer(['51', '50'], true)
  expect([list(), feed.loading]).toEqual(['51 50', false])
  feed.maybeFetchMoreTaskFeedItems()
  answer(['48'])
  feed.maybeFetchMoreTaskFeedItems()
  expect(list()).toBe('51 50 48')
  expect(asked).toEqual([undefined, '50'])
})

test('reaching the end while a page is on its way asks for one more, if there is one', () => {
  const { feed, asked, answer } = openFeed()
  feed.maybeFetchMoreTaskFeedItems()
  feed.maybeFetchMoreTaskFeedItems()
  answer(['50'], true)
  answer(['40'], true)
  expect(asked).toEqual([undefined, '50'])
  feed.maybeFetchMoreTaskFeedItems()
  feed.maybeFetchMoreTaskFeedItems()
  answer(['30'])
  expect(asked).toEqual([undefined, '50', '40'])
})

test('pages that only bring what is held lead on to the next one', () => {
  const { feed, asked, list, answer } = openFeed(['50', '40', '30'].map((id) => entry(id)))
  answer(['50'], true)
  expect(asked).toEqual([undefined])
  feed.maybeFetchMoreTaskFeedItems()
  answer(['40'], true)
  answer(['30', '20'], true)
  expect(asked).toEqual([undefined, '50', '40'])
  expect(list()).toBe('50 40 30 20')
})

test('a page that fails hides nothing, and is asked for again when the app is online', () => {
  const { feed, asked, list, answer, fail, write } = openFeed([entry('50')])
  answer(['50'], true)
  EventBus.trigger('app:online')
  feed.maybeFetchMoreTaskFeedItems()
  fail()
  expect([list(), feed.loadingError]).toEqual(['50', true])
  feed.maybeFetchMoreTaskFeedItems()
  write(comment('a', '55'))
  expect([list(), feed.loadingError]).toEqual(['new 50', true])
  EventBus.trigger('app:online')
  EventBus.trigger('app:online')
  answer(['40'])
  expect([list(), feed.loadingError]).toEqual(['new 50 40', false])
  expect(asked).toEqual([undefined, '50', '50'])
})

test.each(['before', 'after'])(
  'the entry of a new comment that comes %s the page replaces its stand-in',
  (when) => {
    const { items, feed, list, answer, write } = openFeed([entry('40', 'old')], 'comments')
    write(comment('early', '05'))
    write(comment('a', '55'))
    expect(list()).toBe('new 40 new')
    const [first] = feed.taskFeedItems
    const key = first && feed.getKey(first)
    if (when === 'after') answer(['40'])
    items.add(entry('56', 'a'))
    items.add(entry('57'))
    if (when === 'before') answer(['40'])
    expect(list()).toBe('56 40 new')
    expect(feed.taskFeedItems.map(feed.getKey)[0]).toBe(key)
  },
)

test('a comment that is taken back before it has an entry leaves none behind', () => {
  const { client, list, write } = openFeed([entry('50')])
  write(comment('a', '55'))
  expect(list()).toBe('new 50')
  client.task.set({ comments: [] })
  expect(list()).toBe('50')
})

describe('comments that the device holds without their entries', () => {
  const pages: Record<string, string[]> = {
    comments: ['50 40', '30 20'],
    all: ['50 45', '40 35'],
  }

  // Each step is a page, one that fails, or a load of all data.
  test.each<[TaskFeedFilter, string, string]>([
    ['comments', '', 'new new new new'],
    ['comments', 'fail', 'new new new new'],
    ['comments', 'fail load', 'new new new new'],
    ['comments', 'fail load page', '50 40'],
    ['comments', 'page', '50 40'],
    ['comments', 'page page', '50 40 30 20'],
    ['comments', 'page fail', '50 40'],
    ['comments', 'page load', '50 40'],
    ['all', 'fail', 'new new new new'],
    ['all', 'page', '50 45'],
    ['all', 'page page', '50 45 40 35'],
  ])('in "%s", after "%s", show as "%s"', (filter, steps, shown) => {
    const { client, items, waiting, feed: former, list, fail } = openFeed()
    former.end()
    const minutes = ['50', '40', '30', '20']
    client.task.set(
      'comments',
      minutes.map((minute) => comment(`c${minute}`, minute)),
    )
    let feed = new TaskFeed(client.entityManager, client.task, filter)
    feed.listen()
    const left = [...(pages[filter] ?? [])]
    for (const step of steps.split(' ')) {
      if (step === 'fail') fail()
      if (step === 'load') {
        items.set([])
        feed = feed.renew(client.entityManager, client.task)
        feed.listen()
      }
      if (step !== 'page') continue
      feed.retry()
      if (!feed.loading) feed.maybeFetchMoreTaskFeedItems()
      const ids = left.shift()?.split(' ') ?? []
      const taskFeedItems = ids.map((id) => entry(id, minutes.includes(id) ? `c${id}` : undefined))
      waiting.shift()?.({ status: 200, body: { taskFeedItems, more: true } })
    }
    expect(list(feed)).toBe(shown)
  })
})

test('an answer after leaving is kept for the next time', () => {
  const { client, feed, leave, list, answer, items } = openFeed([entry('50')])
  const onChange = jest.fn()
  feed.on('change', onChange)
  leave()
  answer(['50', '40'], true)
  items.add(entry('51'))
  expect(onChange).not.toHaveBeenCalled()
  expect(list(new TaskFeed(client.entityManager, client.task, 'all'))).toBe('51 50 40')
})

test('a comment that is still on its way is there when the list is opened again', () => {
  const { client, feed, list } = openFeed([entry('50')])
  const written = comment('a', '55')
  const patches = client.entityManager.createPatchBuilder().add('comments', written).getPatches()
  client.entityManager.outboundMessageManager.setUser({ id: 'me' })
  client.entityManager.updateEntity({ entity: client.task, patches })
  const open = () => new TaskFeed(client.entityManager, client.task, 'all')
  expect([list(feed), list(open())]).toEqual(['50', 'new 50'])
  client.task.set('comments', [])
  expect(list(open())).toBe('50')
})

test('a load of all data takes no row from the screen until the pages tell that it is gone', () => {
  const { client, items, feed, list, answer, waiting } = openFeed()
  answer(['50', '40', '30', '20'], true)
  feed.maybeFetchMoreTaskFeedItems()
  for (const id of ['a', 'refused']) feed.onAddComment(comment(id, '55'))
  client.task.set('comments', [comment('a', '55')])
  items.set([])
  const renewed = feed.renew(client.entityManager, client.task)
  expect(waiting).toEqual([])
  renewed.listen()
  expect(list(renewed)).toBe('new 50 40 30 20')
  answer(['51', '50', '30'], true)
  expect(list(renewed)).toBe('new 51 50 30 20')
})
