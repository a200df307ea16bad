import { documentId } from '../demo/documents'
import type { EntityRecord } from '../entities/records'
import { addManyTasks } from '../testing/addManyTasks'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService((context) => addManyTasks(context, 600))

async function search(client: TestClient, segment: string, query: string, more = {}) {
  const values = { query, start: '1', includeTasksWithoutProjects: 'true', ...more }
  const path = `/api/v2/${segment}/search?${new URLSearchParams(values)}`
  const { status, body } = await client.call('GET', path)
  const hits = (body.tasks ?? body.paperItems ?? []) as EntityRecord[]
  return {
    status,
    hits,
    more: body.more as boolean,
    names: hits.map((hit) => hit.name ?? hit.text),
  }
}

test('a search finds all words wherever they stand, accents or not, the likeliest hits first', async () => {
  const ellen = await TestClient.signIn(service.running)
  const add = (name: string, more = {}) => create('TASK', { name, ...more })
  await ellen.send(
    add('Plum cake'),
    add('Cake', { tags: ['Plüm'] }),
    add('Bake', { tinymceNotes: '<p>A cake</p><p>of <b>pl</b>ums &amp; cream</p>' }),
    add('Plums'),
    add('Plum cake, the old one', { status: 'COMPLETED' }),
    add('Plum cake, the new one'),
    add('Łódź (1+1)'),
  )
  expect((await search(ellen, 'tasks', ' PLÚM  cake ')).names).toEqual([
    'Plum cake',
    'Plum cake, the new one',
    'Plum cake, the old one',
    'Cake',
    'Bake',
  ])
  expect((await search(ellen, 'tasks', 'lodz (1+')).names).toEqual(['Łódź (1+1)'])
  expect((await search(ellen, 'tasks', 'plum pcake')).names).toEqual([])
  const stranger = await TestClient.signUp(service.running, 'stranger@tovra.test')
  expect((await search(stranger, 'tasks', 'plum')).names).toEqual([])
})

test.each([25, 50])('pages that begin %i hits after each other leave out none', async (step) => {
  const ellen = await TestClient.signIn(service.running)
  const found = new Set<string>()
  for (let start = 1, more = true; more; start += step) {
    const page = await search(ellen, 'tasks', 'two lamps', { start })
    for (const { _id } of page.hits) found.add(_id)
    more = page.more
  }
  expect(found.size).toBe(120)
})

test('branches are found on one map or on all, but not what is hidden there', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, 'priya@tovra.test')
  const paperId = documentId('opening')
  const branch = create('PAPER_ITEM', { type: 'node', text: 'Crème brûlée', paperId })
  expect((await ellen.send(branch)).results).toEqual([200])
  const find = async (client: TestClient, more = {}) =>
    (await search(client, 'paper-items', 'brulee', more)).names
  expect(await find(ellen)).toEqual(['Crème brûlée'])
  expect(await find(ellen, { paperId })).toEqual(['Crème brûlée'])
  expect(await find(ellen, { paperId: documentId('chair') })).toEqual([])

  const capture = update('PAPER', paperId, (patches) => patches.update('captureMode', true))
  expect((await priya.send(capture)).results).toEqual([200])
  const grace = await TestClient.signIn(service.running, 'grace@tovra.test')
  expect(
    [await find(ellen), await find(priya), await find(grace)].map((hits) => hits.length),
  ).toEqual([1, 1, 0])
})
