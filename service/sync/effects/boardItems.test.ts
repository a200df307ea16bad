import { documentId } from '../../demo/documents'
import { secondLogin } from '../../demoLogin'
import type { EntityRecord } from '../../entities/records'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()
const projectBoardId = documentId('window')

const item = (_id: string, type: string, x: number, y: number, parentId: string | null = null) =>
  create('PROJECT_BOARD_ITEM', { _id, type, projectBoardId, position: { x, y }, parentId })

const gather = (_id: string, place = {}) =>
  create('PROJECT_BOARD_ITEM', { _id, type: 'note', projectBoardId, group: true, ...place })

const put = (id: string, parentId: string | null, x = 0, y = 0) =>
  update('PROJECT_BOARD_ITEM', id, (patches) =>
    patches.update('parentId', parentId).update('position', { x, y }),
  )

const remove = (id: string) =>
  update('PROJECT_BOARD_ITEM', id, (patches) => patches.update('deleted', true))

/** What is left of these items, and where. */
async function getPlaces(client: TestClient, ids: string[]) {
  const { body } = await client.call('GET', '/api/v2/init')
  const items = body.projectBoardItems as EntityRecord[]
  const left = ids.flatMap((id) => items.find(({ _id }) => _id === id) ?? [])
  return left.map(({ _id, parentId, position }) => [_id, parentId, position])
}

test('what somebody puts into a deleted section or collection stands on the whiteboard', async () => {
  const ellen = await TestClient.signIn(service.running)
  await ellen.send(
    item('section', 'section', 9000, 500),
    gather('notes', { position: { x: 20, y: 30 }, parentId: 'section' }),
    item('list', 'list', 0, 0),
    // Before the one around them is deleted, and after.
    item('early', 'note', 5, 5, 'notes'),
    item('entry', 'list_item', 0, 0, 'list'),
    ...['notes', 'list'].map(remove),
    item('late', 'note', 7, 7, 'notes'),
    item('late-entry', 'list_item', 0, 0, 'list'),
    remove('section'),
    item('latest', 'note', 9, 9, 'notes'),
    item('stray', 'note', 9500, 9, 'never sent'),
    item('stray-entry', 'list_item', 0, 0, 'never sent'),
  )
  // Only the entries of a list go with it.
  const ids = ['early', 'late', 'latest', 'entry', 'late-entry', 'stray', 'stray-entry']
  const places = await getPlaces(ellen, ids)
  expect(places).toEqual([
    ['early', null, { x: 9020, y: 530 }],
    ['late', null, { x: 9040, y: 550 }],
    ['latest', null, { x: 9060, y: 570 }],
    ['stray', null, { x: 9500, y: 9 }],
  ])
})

test('a late deletion leaves where it is what others have moved since', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  await ellen.send(
    item('section', 'section', 9000, 500),
    ...['moved', 'left'].map((id) => item(id, 'note', 20, 30, 'section')),
    gather('pile'),
    ...['out', 'in'].map((id) => item(id, 'note', 0, 0, 'pile')),
  )
  const timestamp = new Date().toISOString()
  await new Promise((resolve) => setTimeout(resolve, 2))
  await priya.send(put('moved', null, 9600, 10), put('out', null, 9600, 400))
  // As a client does that has heard of nothing since.
  const { results } = await ellen.send(
    ...[put('moved', null, 9020, 530), put('left', null, 9020, 530), remove('section')]
      .concat(['out', 'in', 'pile'].map(remove))
      .map((message) => ({ ...message, timestamp })),
  )
  expect(results).toEqual([409, 200, 200, 409, 200, 200])
  expect(await getPlaces(ellen, ['section', 'moved', 'left', 'pile', 'out', 'in'])).toEqual([
    ['moved', null, { x: 9600, y: 10 }],
    ['left', null, { x: 9020, y: 530 }],
    ['out', null, { x: 9600, y: 400 }],
  ])
})

test('a collection goes with the last thing in it, whoever takes that out', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const keepOthers = update('PROJECT_BOARD', projectBoardId, (patches) =>
    patches.update('defaultPermissionGroupDeleteEntities', 'CREATED_BY'),
  )
  await ellen.send(keepOthers, item('a', 'note', 0, 0), item('b', 'note', 300, 0))
  await ellen.send(gather('hers'), put('a', 'hers'), put('b', 'hers'))
  // She has put them onto each other the other way round.
  await priya.send(gather('theirs'), put('b', 'theirs'))
  expect(await getPlaces(ellen, ['hers'])).toHaveLength(1)
  await priya.send(put('a', 'theirs'))
  const left = (await getPlaces(ellen, ['hers', 'theirs', 'a', 'b'])).map(([id]) => id)
  expect(left).toEqual(['theirs', 'a', 'b'])
  // By now somebody has deleted what she puts onto each other.
  await ellen.send(...['a', 'b'].map(remove))
  await priya.send(gather('late'), put('a', 'late'), put('b', 'late'))
  expect(await getPlaces(ellen, ['theirs', 'late'])).toEqual([])
})

test('nobody puts things where the others on the whiteboard would no longer see them', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const elsewhere = { projectBoardId: 'own', parentId: null }
  await ellen.send(
    ...['section', 'box'].map((id, at) => item(id, 'section', 9000 * at, 500)),
    item('note', 'note', 20, 30, 'section'),
    item('other', 'note', 400, 30, 'section'),
    item('list', 'list', 0, 0),
    item('entry', 'list_item', 0, 0, 'list'),
  )
  await priya.send(
    create('PROJECT_BOARD', { _id: 'own', ownerUserId: priya.userId }),
    create('PROJECT_BOARD_ITEM', { _id: 'far-section', type: 'section', ...elsewhere }),
    create('PROJECT_BOARD_ITEM', { _id: 'far-list', type: 'list', ...elsewhere }),
    put('entry', 'far-list'),
    put('section', 'box'),
    put('box', 'section'),
    put('other', 'note', 5, 5),
    put('note', 'far-section', 7, 7),
  )
  const places = await getPlaces(ellen, ['section', 'box', 'note', 'other', 'entry'])
  expect(places.map(([id, parentId]) => [id, parentId])).toEqual([
    ['section', null],
    ['box', null],
    ['note', null],
    ['other', 'section'],
    ['entry', 'list'],
  ])
})
