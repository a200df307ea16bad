import type { EntityRecord } from '../entities/records'
import { TestClient } from '../testing/TestClient'
import { testService } from '../testing/testService'

const MOMENT = '2020-01-01T00:00:00.000Z'
const OLD = 45

/** Old ones, of which many came at the same moment. */
const service = testService(({ store }) => {
  const [pattern] = store.all('NOTIFICATION')
  for (let at = 0; pattern && at < OLD; at += 1) {
    const timestamp = at < 30 ? MOMENT : `2019-01-01T00:00:${at}.000Z`
    store.put('NOTIFICATION', { ...pattern, _id: `${at}`, timestamp, dismissed: true, data: {} })
  }
})

type Body = Record<string, EntityRecord[]>

async function getPages(client: TestClient, dismissed: boolean): Promise<Body[]> {
  const pages: Body[] = []
  for (let more = true; more; ) {
    const lt = pages.at(-1)?.notifications?.at(-1)?.timestamp ?? ''
    const path = `/api/v2/notifications?dismissed=${dismissed}&lt=${lt}`
    const { body } = await client.call('GET', path)
    pages.push(body)
    more = body.more
  }
  return pages
}

test('notifications come in pages, newest first, each once, also when many came at one moment', async () => {
  const ellen = await TestClient.signIn(service.running)
  const pages = await getPages(ellen, true)
  expect(pages.length).toBeGreaterThan(2)
  const all = pages.flatMap(({ notifications = [] }) => notifications)
  expect(new Set(all.map(({ _id }) => _id)).size).toBe(all.length)
  expect(all.filter(({ _id }) => Number(_id) < OLD)).toHaveLength(OLD)
  expect(all.filter(({ dismissed }) => !dismissed)).toEqual([])
  const times = all.map(({ timestamp }) => String(timestamp))
  expect(times).toEqual([...times].sort().reverse())
})

/** Where answers list what the data of notifications names. */
const lists = {
  taskId: 'tasks',
  paperItemId: 'paperItems',
  projectBoardItemId: 'projectBoardItems',
  discussionMessageId: 'discussionMessages',
}

test('each page brings all that its cards show', async () => {
  const ellen = await TestClient.signIn(service.running)
  const pages = [...(await getPages(ellen, false)), ...(await getPages(ellen, true))]
  const missing: unknown[] = []
  let count = 0
  for (const page of pages) {
    const check = (list: string, id: unknown) => {
      count += 1
      const record = page[list]?.find(({ _id }) => _id === id)
      if (!record) missing.push([list, id])
      return record
    }
    for (const notification of page.notifications ?? []) {
      const data = notification.data as Record<string, unknown>
      for (const [name, list] of Object.entries(lists)) if (data[name]) check(list, data[name])
      for (const { taskFeedItemId } of (data.taskFeedItems ?? []) as Record<string, string>[]) {
        check('tasks', check('taskFeedItems', taskFeedItemId)?.taskId)
      }
    }
  }
  expect(missing).toEqual([])
  expect(count).toBeGreaterThan(50)
})
