import { demoId } from '../demo/Demo'
import { documentId } from '../demo/documents'
import { taskId } from '../demo/taskId'
import { TestClient } from '../testing/TestClient'
import { testService } from '../testing/testService'
import { writeLongHistory } from '../testing/writeLongHistory'

const service = testService()
const chair = taskId('autumn', 'Sketch the reading chair')

interface Item {
  _id: string
  type: string
  user: { _id: string }
}

async function getPage(client: TestClient, query: Record<string, string>) {
  const path = `/api/v2/task-feed-items?${new URLSearchParams(query)}`
  const { status, body } = await client.call('GET', path)
  return { status, more: body.more as boolean, items: (body.taskFeedItems ?? []) as Item[] }
}

test('a history comes in pages, newest first, each entry once, or only what is asked for', async () => {
  const ellen = await TestClient.signIn(service.running)
  await writeLongHistory(ellen, chair, 50)
  const all: Item[] = []
  for (let more = true; more; ) {
    const lt = all.at(-1)?._id
    const page = await getPage(ellen, { taskId: chair, ...(lt && { lt }) })
    all.push(...page.items)
    more = page.more
  }
  const ids = all.map(({ _id }) => _id)
  expect(ids.length).toBeGreaterThan(70)
  expect(ids).toEqual([...new Set(ids)].sort().reverse())
  expect(all.at(-1)?.type).toBe('CREATE')

  const comments = await getPage(ellen, { taskId: chair, filter: 'comments' })
  expect(new Set(comments.items.map(({ type }) => type))).toEqual(new Set(['UPDATE_COMMENTS_ADD']))
  const board = documentId('autumn')
  const getTypes = async (...kinds: string[]) => {
    const query = new URLSearchParams([
      ['projectId', board],
      ...kinds.map((kind) => ['filter[]', kind]),
    ])
    const { body } = await ellen.call('GET', `/api/v2/task-feed-items?${query}`)
    return [...new Set(body.taskFeedItems.map(({ type }: Item) => type))].sort()
  }
  expect(await getTypes('task-assigned', 'task-notes')).toEqual([
    'UPDATE_ASSIGNED_ADD',
    'UPDATE_ASSIGNED_REMOVE',
    'UPDATE_NOTES',
  ])
  expect(await getTypes('task-completed', 'unknown')).toEqual(['UPDATE_STATUS'])
  const own = await getPage(ellen, { projectId: board, userId: ellen.userId })
  expect(new Set(own.items.map(({ user }) => user._id))).toEqual(new Set([ellen.userId]))
})

test('nobody reads the history of what they may not see', async () => {
  const ellen = await TestClient.signIn(service.running)
  const stranger = await TestClient.signUp(service.running, 'stranger@tovra.test')
  const { items } = await getPage(ellen, { taskId: chair })
  const readByIds = async (client: TestClient) => {
    const ids = [items[0]?._id, demoId('none')].map((id) => `taskFeedItemIds[]=${id}`).join('&')
    return (await client.call('GET', `/api/v2/task-feed-items-by-ids?${ids}`)).body.taskFeedItems
  }
  expect(await readByIds(ellen)).toEqual([items[0]])
  expect(await readByIds(stranger)).toEqual([])
  expect((await getPage(stranger, { taskId: chair })).status).toBe(403)
  expect((await getPage(stranger, { projectId: documentId('autumn') })).status).toBe(403)
  expect((await getPage(ellen, {})).status).toBe(404)

  // Who sees only some tasks of a board hears of no others.
  const tomas = await TestClient.signIn(service.running, 'tomas@tovra.test')
  const seen = (await getPage(tomas, { projectId: documentId('deliveries') })).items
  const open = await Promise.all(
    seen.map(async (item) => {
      const { taskId: id } = item as unknown as { taskId?: string }
      return !id || (await tomas.call('GET', `/api/v2/tasks/${id}`)).status === 200
    }),
  )
  expect(open).not.toContain(false)
  expect(seen.length).toBeGreaterThan(0)
})
