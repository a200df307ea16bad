import { Store } from '../../../basics/disk/store'
import { RulesClient } from '../../testing/RulesClient'

let client: RulesClient

beforeEach(async () => {
  client = new RulesClient()
  await client.start()
})

const createMessage = (type: string, data: Record<string, unknown>) => {
  return { _id: 'message', timestamp: '', clientId: 'other', type, data }
}

const apply = (type: string, data: Record<string, unknown>, _id = 'message') =>
  new Promise<void>((done) =>
    client.controller.processMessage({ message: { ...createMessage(type, data), _id } }, done),
  )

const branch = (createdAt: number, attributes: object = {}) => {
  return { type: 'node', paperId: 'old', createdAt: `2024-01-0${createdAt}`, ...attributes }
}

const relative = { x: 5, y: 6 }

test('a new layout moves the branches for good, and the map is drawn once', async () => {
  const coverImage = { url: 'a.png', position: 'LEFT', rotation: 10 }
  await client.load({
    USER: { me: {} },
    PAPER: { map: {} },
    PAPER_ITEM: {
      a: branch(1, { controlPoints: [relative], coverImage }),
      b: branch(2, { controlPoints: [relative] }),
    },
  })
  const events: string[] = []
  client.entityManager.getCollection('PAPER').on('paper:layout', () => events.push('layout'))
  client.entityManager.getCollection('PAPER_ITEM').on('change', () => events.push('change'))
  const paperItems = [
    { paperItemId: 'a', relative, coverImage: { position: null } },
    { paperItemId: 'b', relative, controlPoints: null, coverImage: { position: null } },
    { paperItemId: 'not held', relative },
  ]
  await apply('UPDATE_LAYOUT', { paperId: 'map', paperItems })
  expect(events).toEqual(['layout'])
  await apply('UPDATE_LAYOUT', { paperId: 'map', paperItems: [] })
  expect(events).toEqual(['layout'])
  expect(await client.stored('PAPER_ITEM')).toMatchObject([
    {
      relative,
      controlPoints: [relative],
      coverImage: { url: 'a.png', position: null, rotation: 10 },
    },
    { relative, controlPoints: null },
  ])
  await client.end()
})

test('places go by the order of the messages, with the own moves on top that are still to come', async () => {
  await client.load({ USER: { me: {} }, PAPER: { map: {} }, PAPER_ITEM: { a: branch(1) } })
  client.outbound.setUser({ id: 'me' })
  const getX = () => client.get('PAPER_ITEM', 'a').get('relative')?.x
  const place = (x: number) => ({
    paperId: 'map',
    paperItems: [{ paperItemId: 'a', relative: { x, y: 0 } }],
  })
  const own = { ...createMessage('SYNC_POSITIONS', place(1)), _id: 'own' }
  client.outbound.queueMessage(own)
  await apply('UPDATE_LAYOUT', place(2))
  expect(getX()).toBe(1)
  await apply('UPDATE_LAYOUT', place(1), 'own')
  await apply('UPDATE_LAYOUT', place(3))
  expect(getX()).toBe(3)

  const load = (x: number, version: number, other = {}) => {
    const record = { _id: 'a', ...branch(1), relative: { x, y: 0 }, version, ...other }
    client.entityManager.loadEntities({ data: { paperItems: [record] } })
  }
  // The answer may have been on its way when the layout came.
  load(4, 1, { text: 'of the same version' })
  expect([getX(), client.get('PAPER_ITEM', 'a').get('text')]).toEqual([3, ''])
  const patches = [{ op: 'UPDATE', path: '/relative', value: { x: 5, y: 0 } }]
  await apply('UPDATE_ENTITY', { type: 'PAPER_ITEM', id: 'a', version: 2, patches })
  load(6, 2)
  expect(getX()).toBe(6)
  // It was fetched after this move, but layouts that are older than the move may still come.
  await apply('UPDATE_ENTITY', { type: 'PAPER_ITEM', id: 'a', version: 2, patches })
  expect(getX()).toBe(5)
  await apply('SYNC_RESULTS', { results: [{ messageId: 'own', status: 200 }] })
  await client.end()
})

test('a map that comes back shows where others have put its branches meanwhile', async () => {
  await client.load({ USER: { me: {} }, PAPER: { map: {} }, PAPER_ITEM: { a: branch(1) } })
  const layOut = (x: number) => {
    const paperItems = [{ paperItemId: 'a', relative: { x, y: 0 } }]
    return apply('UPDATE_LAYOUT', { paperId: 'map', paperItems })
  }
  const lose = () => {
    client.entityManager.getCollection('PAPER').remove('map')
    return client.written()
  }
  const fetchX = (x: number) => {
    const record = { _id: 'a', ...branch(1), paperId: 'map', relative: { x, y: 0 }, version: 1 }
    client.entityManager.loadEntities({
      data: { papers: [{ _id: 'map', version: 1 }], paperItems: [record] },
    })
    return client.get('PAPER_ITEM', 'a').get('relative')?.x
  }
  client.get('PAPER_ITEM', 'a').set('paperId', 'map')
  await layOut(1)
  await lose()
  expect(fetchX(2)).toBe(2)
  await lose()
  // It was on its way when the user left.
  await layOut(3)
  await apply('CREATE_ENTITY', { type: 'PAPER', attributes: { _id: 'map', version: 1 } })
  expect(fetchX(4)).toBe(4)
  await client.end()
})

test('what was chosen for a branch outlives the new style that somebody gives the map meanwhile', async () => {
  const item = { ...branch(1), paperId: 'map' }
  const boxShape = 'rounded'
  await client.load({
    USER: { me: {} },
    PAPER: { map: { themeId: 'organic' } },
    PAPER_ITEM: { old: { ...item, boxShape }, changed: item },
  })
  client.outbound.setUser({ id: 'me' })
  const { entityManager } = client
  const branches = entityManager.getCollection('PAPER_ITEM')
  // As every view of a map does.
  client.get('PAPER', 'map').on('change:themeId', () => {
    for (const each of branches.models) each.updateLocal(entityManager, 'boxShape', null)
  })
  client.get('PAPER_ITEM', 'changed').updateProperty(entityManager, 'boxShape', boxShape)
  const attributes = { _id: 'new', ...item, boxShape }
  entityManager.addEntity({ entityType: 'PAPER_ITEM', attributes })
  const patches = [{ op: 'UPDATE', path: '/themeId', value: 'organic_v2' }]
  await apply('UPDATE_ENTITY', { type: 'PAPER', id: 'map', version: 2, patches })
  const shapes = ['old', 'changed', 'new'].map((id) => client.get('PAPER_ITEM', id).get('boxShape'))
  expect(shapes).toEqual([null, boxShape, boxShape])
  await client.written()
})

test('somebody who moves a branch meanwhile takes no layout off the screen', async () => {
  await client.load({ USER: { me: {} }, PAPER: { map: {} }, PAPER_ITEM: { a: branch(1) } })
  client.outbound.setUser({ id: 'me' })
  const paperItems = [{ paperItemId: 'a', relative: { x: 1, y: 0 } }]
  const data = { paperId: 'map', paperItems }
  client.outbound.queueMessage({ ...createMessage('SYNC_POSITIONS', data), _id: 'own' })
  const patches = [
    { op: 'UPDATE', path: '/relative', value: { x: 2, y: 0 } },
    { op: 'UPDATE', path: '/text', value: 'moved' },
  ]
  await apply('UPDATE_ENTITY', { type: 'PAPER_ITEM', id: 'a', version: 2, patches })
  const expected = { relative: { x: 1, y: 0 }, text: 'moved', version: 2 }
  expect(client.get('PAPER_ITEM', 'a').attributes).toMatchObject(expected)
  await client.written()
})

test.each([
  [404, 0],
  [500, 1],
])(
  'a map to be fetched again that answers %i leads to %i loads of everything',
  async (status, loads) => {
    await client.load({ USER: { me: {} }, PAPER: { map: {} } })
    client.answers.set('map', { status, body: { error: {} } })
    const reInit = jest.spyOn(client.controller, 'reInit').mockReturnValue()
    const finished = jest.fn()
    const message = createMessage('RELOAD_ENTITY', { type: 'PAPER', id: 'map' })
    client.controller.processMessage({ message }, finished)
    await client.written()
    await client.end()
    expect(client.requests).toEqual(['map'])
    expect(reInit).toHaveBeenCalledTimes(loads)
    expect(finished).toHaveBeenCalledTimes(1 - loads)
  },
)

test.each([
  [200, { PEOPLE: true }],
  [0, null],
])('after an answer %i to a contact’s tasks, the mark of them all is %j', async (status, mark) => {
  const body = status === 200 ? { tasks: [{ _id: 'task', version: 1 }] } : null
  jest.spyOn(client.entityManager.getAPI(), 'getPeopleTasks').mockImplementation((_, done) => {
    done({ status, body })
    return { abort() {} }
  })
  Store.set('overviewTasksLoaded', { PEOPLE: true })
  await apply('RETRIEVE_CONTACT_TASKS', { id: 'contact' })
  expect(client.heldIds('TASK')).toEqual(body ? ['task'] : [])
  expect(Store.read('overviewTasksLoaded')).toEqual(mark)
  await client.end()
})

test('branches of a map that nobody has opened are not fetched one by one', async () => {
  await client.load({ USER: { me: {} }, PAPER: { map: {} } })
  const change = (path: string, value: unknown) =>
    apply('UPDATE_ENTITY', {
      ...{ type: 'PAPER_ITEM', id: 'b', version: 2 },
      patches: [{ op: 'UPDATE', path, value }],
    })
  await change('/text', 'B')
  await change('/deleted', false)
  expect(client.requests).toEqual([])
  client.get('PAPER', 'map').loaded = true
  await change('/text', 'B')
  expect(client.requests).toEqual([])
  await change('/deleted', false)
  expect(client.requests).toEqual(['b'])
  await client.end()
})

test('a request of this client is applied only when it comes after its acknowledgement', async () => {
  await client.load({
    USER: { me: {} },
    PAPER_ITEM: {
      idea: branch(1, { type: 'mainidea', textColour: 'red' }),
      a: branch(2, { parentId: 'idea', textColour: 'blue' }),
      b: branch(3, { parentId: 'a' }),
    },
  })
  const getColour = () => client.get('PAPER_ITEM', 'b').get('textColour')
  const before = getColour()
  client.outbound.queueMessage(createMessage('CASCADE_STYLES', { paperItemId: 'a' }))
  await apply('CASCADE_STYLES', { paperItemId: 'a' })
  expect(getColour()).toBe(before)
  await apply('SYNC_RESULTS', { results: [{ messageId: 'message', status: 200 }] })
  await apply('CASCADE_STYLES', { paperItemId: 'idea' })
  expect(getColour()).toBe(before)
  await apply('CASCADE_STYLES', { paperItemId: 'a' })
  expect(getColour()).toBe('blue')
  await client.end()
})

test('what hangs on a branch moves into the map that was made from it', async () => {
  await client.load({
    USER: { me: {} },
    PAPER_ITEM: {
      branch: branch(1, { referencedEntity: { _id: 'new' } }),
      first: branch(2, { parentId: 'branch' }),
      second: branch(3, { parentId: 'branch' }),
      below: branch(4, { parentId: 'first', relative: { x: -400, y: 50 } }),
    },
  })
  const getPlaces = async () =>
    Object.fromEntries(
      (await client.stored('PAPER_ITEM')).map(({ _id, paperId, parentId, relative, version }) => [
        _id,
        [paperId, parentId, relative, version],
      ]),
    )
  const before = await getPlaces()
  await apply('CONVERT_PAPER_ITEM_TO_PAPER', { paperItemId: 'branch' })
  expect(await getPlaces()).toEqual(before)

  await client.load({ PAPER_ITEM: { idea: branch(5, { type: 'mainidea', paperId: 'new' }) } })
  await apply('CONVERT_PAPER_ITEM_TO_PAPER', { paperItemId: 'branch' })
  expect(await getPlaces()).toMatchObject({
    branch: before.branch,
    first: ['new', 'idea', { x: 400, y: 0 }, 2],
    below: ['new', 'first', { x: -400, y: 50 }, 2],
    second: ['new', 'idea', { x: -400, y: 150 }, 2],
  })
  await client.end()
})
