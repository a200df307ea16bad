import type { Done } from '../../api/types'
import { MapClient } from '../../models/testing/MapClient'
import { TaskClient } from '../../models/testing/TaskClient'
import { SearchSession } from './SearchSession'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const list = (...ids: string[]) => ids.map((_id) => ({ _id, name: _id }))

/** A search whose answers the test gives: `asked` has what they were asked for. */
function openSearch(client: Pick<TaskClient, 'entityManager'> = new TaskClient(), isOnline = true) {
  const asked: string[] = []
  const waiting: Done[] = []
  jest
    .spyOn(client.entityManager.getAPI(), 'searchEntity')
    .mockImplementation((type, _scope, query, start, done) => {
      asked.push(`${type} ${query} ${start}`)
      waiting.push(done)
      return { abort: () => done({ status: 0, body: null }) }
    })
  const session = new SearchSession(client.entityManager, () => isOnline)
  const type = (text: string) => {
    session.changeTerm(text)
    jest.advanceTimersByTime(300)
  }
  const answer = (ids: string[], more = false) =>
    waiting.pop()?.({ status: 200, body: { tasks: list(...ids), more } })
  const fail = () => waiting.pop()?.({ status: 0, body: null })
  const read = () => {
    const { ids, isLoading, offline } = session.state
    return [ids.join(' '), isLoading && 'loading', offline && 'offline'].filter(Boolean).join(', ')
  }
  return { client, session, asked, waiting, type, answer, fail, read }
}

test('one request follows a burst of keys, and the old hits stay until it is answered', () => {
  const { client, session, asked, type, answer, read } = openSearch()
  for (const text of ['o', 'oa', ' oak ']) {
    session.changeTerm(text)
    jest.advanceTimersByTime(299)
  }
  expect([asked, read()]).toEqual([[], 'loading'])
  jest.advanceTimersByTime(1)
  expect(asked).toEqual(['TASK oak 1'])
  answer(['b', 'a'])
  expect(read()).toBe('b a')
  expect(client.entityManager.getCollection('TASK').get('a')?.get('name')).toBe('a')
  type('oaks')
  expect(read()).toBe('b a, loading')
  answer(['c'])
  expect(read()).toBe('c')
  type('  ')
  expect([asked.length, read()]).toEqual([2, ''])
})

test('an answer that comes too late changes nothing, whatever has ended its search', () => {
  const { session, asked, waiting, type, answer, read } = openSearch()
  const late = () => waiting.shift()?.({ status: 200, body: { tasks: list('late') } })
  type('oak')
  session.changeTerm('')
  late()
  expect(read()).toBe('')
  type('oak')
  session.changeTerm('oaks')
  late()
  expect(read()).toBe('loading')
  jest.advanceTimersByTime(300)
  session.changeType('PAPER_ITEM')
  late()
  expect(read()).toBe('loading')
  jest.advanceTimersByTime(300)
  expect(asked.at(-1)).toBe('PAPER_ITEM oaks 1')
  session.changeType('TASK')
  session.stop()
  jest.runAllTimers()
  expect(asked).toHaveLength(4)
  answer(['late'])
  expect(read()).toBe('loading')
})

test('an answer from before a reload brings nothing back that has been deleted', () => {
  const { client, asked, type, answer, read } = openSearch()
  type('oak')
  client.entityManager.reloads += 1
  answer(['gone', 'a'])
  expect([asked.length, read()]).toEqual([2, 'loading'])
  answer(['a'])
  expect(read()).toBe('a')
  expect(client.entityManager.getCollection('TASK').get('gone')).toBeUndefined()
})

test('of a long text that was pasted, the beginning is searched for', () => {
  const { asked, type } = openSearch()
  type(`oak${'🌳'.repeat(20_000)}`)
  expect(asked).toEqual([`TASK oak${'🌳'.repeat(98)} 1`])
})

test('further pages follow the first one, each hit once', () => {
  const { session, asked, type, answer, read } = openSearch()
  type('oak')
  session.loadMore()
  answer(['a', 'b'], true)
  session.loadMore()
  session.loadMore()
  answer(['b', 'c'], true)
  session.loadMore()
  answer(['d'])
  session.loadMore()
  expect(asked).toEqual(['TASK oak 1', 'TASK oak 26', 'TASK oak 51'])
  expect(read()).toBe('a b c d')
  type('ash')
  session.loadMore()
  expect(asked.slice(3)).toEqual(['TASK ash 1'])
})

const at = (minute: number) => `2024-03-12T10:0${minute}:00.000Z`

const openWithTasks = (isOnline?: boolean) =>
  openSearch(
    new TaskClient({
      TASK: {
        old: { name: 'Order OAK (1+1)', createdAt: at(1) },
        new: { name: 'Table', createdAt: at(2) },
        notes: { name: 'Chair', notes: 'oak table', createdAt: at(3) },
        none: { name: '', createdAt: at(4) },
        trip: { name: 'Hotel in İstanbul', createdAt: at(5) },
      },
    }),
    isOnline,
  )

test.each([
  ['oak  table', 'new old, offline'],
  ['(1+1)', 'old, offline'],
  ['.', 'offline'],
  ['İstanbul', 'trip, offline'],
])('without the service, %j finds what the device holds', (text, expected) => {
  const { type, fail, read } = openWithTasks()
  type(text)
  fail()
  expect(read()).toBe(expected)
})

test('the tasks of the device stand in for an answer that is long in coming', () => {
  const { type, answer, fail, read } = openWithTasks()
  type('oak')
  jest.advanceTimersByTime(3000)
  expect(read()).toBe('old, loading')
  fail()
  expect(read()).toBe('old, offline')
  type('oak t')
  jest.advanceTimersByTime(3000)
  answer(['a'])
  expect(read()).toBe('a')
})

test('a device without a network says so at once, and only once', () => {
  const { session, type, fail, read } = openWithTasks(false)
  type('oak')
  expect(read()).toBe('old, loading, offline')
  session.dismissOffline()
  fail()
  expect(read()).toBe('old')
})

test('a later page that fails hides no hits, and another try begins with the first page', () => {
  const { session, asked, type, answer, fail, read } = openWithTasks()
  type('oak')
  answer(['a', 'b'], true)
  session.loadMore()
  fail()
  expect(read()).toBe('a b old, offline')
  session.loadMore()
  session.retry()
  answer(['b'])
  expect(read()).toBe('b')
  expect(asked).toEqual(['TASK oak 1', 'TASK oak 26', 'TASK oak 1'])
})

test('what was found is looked for again after a load of all data', () => {
  const { session, asked, type, answer, read } = openSearch()
  session.renew()
  session.changeTerm('oak')
  session.renew()
  expect(asked).toEqual([])
  type('oak')
  answer(['a'])
  session.renew()
  expect(read()).toBe('a, loading')
  expect(asked).toEqual(['TASK oak 1', 'TASK oak 1'])
})

test('branches are found on the device too, but not what their map hides', async () => {
  jest.useRealTimers()
  const client = await MapClient.start(
    {
      idea: { type: 'mainidea', text: 'Shop', createdBy: 'me' },
      mine: { text: 'The shop window', createdBy: 'me' },
      hers: { text: 'Shop sign', createdBy: 'ann' },
      group: { type: 'category', text: 'Shop', createdBy: 'me' },
    },
    { captureMode: true },
  )
  jest.useFakeTimers()
  const { session, type, fail, read } = openSearch(client)
  session.changeType('PAPER_ITEM')
  type('shop')
  fail()
  expect(read()).toBe('mine idea, offline')
})
