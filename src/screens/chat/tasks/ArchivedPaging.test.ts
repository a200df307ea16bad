import type { ApiResponse, Done, Query } from '../../../api/types'
import { ServerTime } from '../../../basics/serverTime'
import { TaskClient } from '../../../models/testing/TaskClient'
import { ArchivedPaging } from './ArchivedPaging'

const NOW = '2024-05-15T10:00:00.000Z'

jest.spyOn(ServerTime, 'calculateServerTime').mockReturnValue(new Date(NOW))
jest.spyOn(console, 'error').mockReturnValue()

/** The archive is open, and the calls so far wait for their answers. */
async function start() {
  const client = new TaskClient()
  await client.start()
  const calls: { query: Query; answer: Done }[] = []
  jest
    .spyOn(client.entityManager.getAPI(), 'getPeopleArchivedTasks')
    .mockImplementation((query, answer) => {
      calls.push({ query, answer })
      return { abort: () => answer({ status: 0, body: null }) }
    })
  const paging = new ArchivedPaging(client.entityManager, 'ann')
  paging.toggle()
  const asked = () => calls.map(({ query }) => `${query.type} ${String(query.lt).slice(5, 10)}`)
  /** The call that came last gets this answer. */
  const answer = (response: Partial<ApiResponse>) =>
    calls.at(-1)?.answer({ status: 200, body: {}, ...response })
  return { client, calls, paging, asked, answer }
}

const at = (day: number) => `2024-05-${String(day).padStart(2, '0')}T12:00:00.000Z`

/** Tasks that were completed on these days; those of the first days were archived with one tick. */
const page = (more: boolean, ...days: (number | null)[]) => {
  const tasks = days.map((day, index) => ({
    _id: `task${index}`,
    version: 1,
    status: 'ARCHIVED',
    ...(day && { [day < 10 ? 'archivedAt' : 'completedAt']: at(day) }),
  }))
  return { body: { tasks, more } }
}

test('the sent ones come first, then the received ones, then what each list asks for', async () => {
  const { client, calls, paging, asked, answer } = await start()
  expect(calls.map(({ query }) => query)).toEqual([{ lt: NOW, userId: 'ann', type: 'SENT' }])
  paging.loadMore('RECEIVED')
  answer(page(true, 14, 12))
  expect(client.entityManager.getCollection('TASK').get('task1')).toBeTruthy()
  expect(paging.value).toMatchObject({ SENT: { isLoading: false }, RECEIVED: { isLoading: true } })
  answer(page(false, 13))
  paging.loadMore('RECEIVED')
  paging.loadMore('SENT')
  paging.loadMore('SENT')
  expect(asked()).toEqual(['SENT 05-15', 'RECEIVED 05-15', 'SENT 05-12'])
  await client.written()
})

test.each<[string, Partial<ApiResponse>, object]>([
  ['ends with a task that was never completed', page(true, 14, 9), { hasMore: true, day: '09' }],
  ['ends with a task without a time', page(true, 14, null), { hasMore: true, day: '14' }],
  ['tells of no time to go on from', page(true, null), { hasMore: false, day: '15' }],
  ['says nothing of more', { body: { tasks: [] } }, { hasMore: false, day: '15' }],
  ['has failed', { status: 500 }, { hasMore: false, hasFailed: true, day: '15' }],
])('a page that %s', async (_, response, expected) => {
  const { client, paging, answer } = await start()
  answer(response)
  const { since, ...rest } = paging.value?.SENT ?? { since: '' }
  const state = { isLoading: false, hasFailed: false, ...expected }
  expect({ ...rest, day: since.slice(8, 10) }).toMatchObject(state)
  await client.written()
})

test('who tries again while a page loads gets both anew, and no news of the call given up', async () => {
  const { paging, asked, answer } = await start()
  answer({ status: 500 })
  paging.restart()
  expect(asked()).toEqual(['SENT 05-15', 'RECEIVED 05-15', 'SENT 05-15'])
  expect(paging.value?.RECEIVED).toMatchObject({ hasMore: true, hasFailed: false })
  answer({})
  // The failure of one list outlasts the success of the other.
  answer({ status: 0 })
  expect(paging.value).toMatchObject({ SENT: { hasFailed: false }, RECEIVED: { hasFailed: true } })
})

test('a closed archive stays closed, and without a partner there is nothing to ask for', async () => {
  const { client, paging, asked } = await start()
  paging.toggle()
  expect(paging.value).toBeNull()
  const alone = new ArchivedPaging(client.entityManager, undefined)
  alone.toggle()
  alone.loadMore('SENT')
  expect(alone.value?.SENT.isLoading).toBe(false)
  expect(asked()).toHaveLength(1)
})
