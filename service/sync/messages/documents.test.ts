import { documentId } from '../../demo/documents'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()

test('new members are introduced and get the content in one piece; removed ones hear that alone', async () => {
  const ellen = await TestClient.signIn(service.running)
  const aiko = await TestClient.signIn(service.running, 'aiko@tovra.test')
  const shop = documentId('shop')
  const members = [{ _id: 'aiko', userId: aiko.userId, permissionGroup: 'DEFAULT' }]
  await ellen.send({ _id: 'x', type: 'ADD_PROJECT_MEMBERS', data: { projectId: shop, members } })

  const received = await aiko.receive()
  const types = received.map(({ type, data }) => `${type} ${data.type}`)
  expect(types.indexOf('CREATE_ENTITY PROJECT')).toBeGreaterThan(-1)
  expect(types.indexOf('RELOAD_ENTITY PROJECT')).toBeGreaterThan(
    types.indexOf('CREATE_ENTITY PROJECT'),
  )

  const leave = update('PROJECT', shop, (patches) =>
    patches.removeByObject('members', { _id: 'aiko' }),
  )
  expect((await aiko.send(leave)).results).toEqual([200])
  await ellen.send(update('PROJECT', shop, (patches) => patches.update('name', 'Secret')))
  expect(await aiko.receive()).toEqual([])
})

test('a template fills a board before its import is acknowledged', async () => {
  const ellen = await TestClient.signIn(service.running)
  const { userId } = ellen
  const member = { _id: 'm', userId, permissionGroup: 'ADMIN' }
  const project = create('PROJECT', { name: 'Stool', ownerUserId: userId, members: [member] })
  const { _id: id } = project.data.attributes as { _id: string }
  const data = { templateProjectId: documentId('new-product'), destinationProjectId: id }
  const { received } = await ellen.send(project, {
    _id: 'import',
    type: 'IMPORT_TEMPLATE_INTO_PROJECT',
    data,
  })
  expect(received.slice(-2)).toMatchObject([
    { type: 'RELOAD_ENTITY', data: { type: 'PROJECT', id } },
    { type: 'SYNC_RESULTS', data: { results: [{ status: 200 }, { status: 200 }] } },
  ])
  const { body } = await ellen.call('GET', `/api/v2/projects/${id}`)
  const groups = new Map(
    body.groups.map((each: { _id: string; name: string }) => [each._id, each.name]),
  )
  const sketch = body.tasks.find((each: { name: string }) => each.name === 'Sketch')
  expect([body.tasks.length, groups.size, groups.get(sketch.groupId)]).toEqual([7, 3, 'Design'])
})

test('what was deleted stays behind, and nobody works on a new template', async () => {
  const ellen = await TestClient.signIn(service.running)
  const { userId } = ellen
  const members = [{ _id: 'm', userId, permissionGroup: 'ADMIN' }]
  const addBoard = (_id: string, type: string) =>
    create('PROJECT', { _id, name: _id, type, ownerUserId: userId, members })
  const fill = (destinationProjectId: string) => ({
    _id: `fill ${destinationProjectId}`,
    type: 'IMPORT_TEMPLATE_INTO_PROJECT',
    data: { templateProjectId: 'from', destinationProjectId },
  })
  const setting = 'importTemplateIntoProjectAssignUserToTasks'
  const { results } = await ellen.send(
    update('USER', userId, (patches) => patches.updateObject('settings', setting, true)),
    ...[addBoard('from', 'NORMAL'), addBoard('work', 'NORMAL'), addBoard('plan', 'TEMPLATE')],
    ...['kept', 'gone'].flatMap((name) => [
      create('GROUP', { _id: name, name, projectId: 'from' }),
      create('TASK', { name, projectId: 'from', groupId: name }),
    ]),
    update('GROUP', 'gone', (patches) => patches.update('archived', true)),
    ...[fill('work'), fill('plan')],
  )
  expect(new Set(results)).toEqual(new Set([200]))
  for (const [board, assigned] of [
    ['work', [{ userId }]],
    ['plan', []],
  ]) {
    const { body } = await ellen.call('GET', `/api/v2/projects/${board}`)
    expect(body).toMatchObject({ groups: [{ name: 'kept' }], tasks: [{ name: 'kept', assigned }] })
  }
})

test('an import keeps what tasks depend on', async () => {
  const ellen = await TestClient.signIn(service.running)
  const { userId } = ellen
  const addBoard = (_id: string) => {
    const members = [{ _id: 'm', userId, permissionGroup: 'ADMIN' }]
    return create('PROJECT', { _id, name: _id, ownerUserId: userId, members })
  }
  const addTask = (_id: string) => create('TASK', { _id, name: _id, projectId: 'from' })
  const link = { predecessorTaskId: 'saw', successorTaskId: 'oil', projectId: 'from' }
  const { results } = await ellen.send(
    ...[addBoard('from'), addBoard('to'), addTask('saw'), addTask('oil')],
    create('DEPENDENCY', link),
    {
      _id: 'import',
      type: 'IMPORT_TEMPLATE_INTO_PROJECT',
      data: { templateProjectId: 'from', destinationProjectId: 'to' },
    },
  )
  expect(new Set(results)).toEqual(new Set([200]))
  const { tasks, dependencies } = (await ellen.call('GET', '/api/v2/projects/to')).body
  const [saw, oil] = ['saw', 'oil'].map((name) =>
    tasks.find((each: { name: string }) => each.name === name),
  )
  expect(dependencies).toMatchObject([
    { predecessorTaskId: saw._id, successorTaskId: oil._id, projectId: 'to' },
  ])
})

test('in another style, branches give up the looks of their own; colours stay where styles differ', async () => {
  const ellen = await TestClient.signIn(service.running)
  const own = { boxShape: 'cloud', edgeStyle: 'dashed', strokeColour: '#111111', edgeWidth: 3 }
  const branch = { _id: 'b', type: 'node', text: 'B', paperId: 'map', parentId: 'm', ...own }
  const read = async () =>
    (await ellen.call('GET', '/api/v2/papers/map')).body.paperItems.find(
      ({ _id }: { _id: string }) => _id === 'b',
    )
  const setStyle = (style: string) =>
    ellen.send(update('PAPER', 'map', (patches) => patches.update('themeId', style)))
  await ellen.send(
    create('PAPER', { _id: 'map', name: 'Map', themeId: 'box', ownerUserId: ellen.userId }),
    create('PAPER_ITEM', { _id: 'm', type: 'mainidea', paperId: 'map' }),
    create('PAPER_ITEM', branch),
  )
  await setStyle('organic')
  expect(await read()).toMatchObject({ ...own, boxShape: null, edgeStyle: null })
  await setStyle('line')
  await setStyle('speed')
  expect(await read()).toMatchObject({ strokeColour: null, edgeWidth: 3 })
})

test('however many branches give up their looks, members fetch the map in one piece', async () => {
  const ellen = await TestClient.signIn(service.running)
  const ids = Array.from({ length: 100 }, (_, index) => `own${index}`)
  const branch = { type: 'node', text: 'B', paperId: 'large', parentId: 'm', boxShape: 'cloud' }
  await ellen.send(
    create('PAPER', { _id: 'large', name: 'Map', themeId: 'box', ownerUserId: ellen.userId }),
    create('PAPER_ITEM', { _id: 'm', type: 'mainidea', paperId: 'large' }),
    ...ids.map((_id) => create('PAPER_ITEM', { _id, ...branch })),
  )
  const change = update('PAPER', 'large', (patches) => patches.update('themeId', 'organic'))
  const { received } = await ellen.send(change)
  expect(received.map(({ type }) => type)).toEqual([
    'UPDATE_ENTITY',
    'RELOAD_ENTITY',
    'SYNC_RESULTS',
  ])
  const { body } = await ellen.call('GET', '/api/v2/papers/large')
  const [_idea, ...branches] = body.paperItems
  expect(branches).toMatchObject(ids.map(() => ({ version: 2, boxShape: null })))
})

test('a layout reaches everybody as one message, whatever it moves, and raises no version', async () => {
  const ellen = await TestClient.signIn(service.running)
  const branch = {
    type: 'node',
    text: 'B',
    paperId: 'plan',
    parentId: null,
    relative: { x: 0, y: 0 },
  }
  const ids = ['b1', 'b2', 'b3']
  await ellen.send(
    create('PAPER', { _id: 'plan', name: 'Plan', themeId: 'organic', ownerUserId: ellen.userId }),
    ...ids.map((_id) => create('PAPER_ITEM', { _id, ...branch })),
  )
  const paperItems = ids.map((paperItemId, x) => ({ paperItemId, relative: { x, y: 9 } }))
  const data = { paperId: 'plan', paperItems }
  const { received } = await ellen.send({ _id: 'layout', type: 'SYNC_POSITIONS', data })
  expect(received).toMatchObject([
    { _id: 'layout', type: 'UPDATE_LAYOUT', data },
    { type: 'SYNC_RESULTS' },
  ])
  const { body } = await ellen.call('GET', '/api/v2/papers/plan')
  const places = ids.map((id, x) => ({ _id: id, version: 1, relative: { x, y: 9 } }))
  expect(body.paperItems).toMatchObject(places)

  const odd = [{ relative: 'here' }, { controlPoints: 'there' }, { coverImage: 'odd' }]
  const layouts = odd.map((place, at) => {
    const moved = { paperItemId: 'b1', relative: { x: 1, y: 1 }, ...place }
    return { _id: `odd ${at}`, type: 'UPDATE_LAYOUT', data: { ...data, paperItems: [moved] } }
  })
  expect((await ellen.send(...layouts)).results).toEqual([400, 400, 200])
})

test.each([
  ['PROJECT', 'Project'],
  ['PAPER', 'Paper'],
] as const)(
  'whoever takes a template that has just been deleted is told: %s',
  async (type, kind) => {
    const ellen = await TestClient.signIn(service.running)
    const own = { ownerUserId: ellen.userId, members: [] }
    const { results } = await ellen.send(
      create(type, { _id: 'from', type: 'TEMPLATE', ...own }),
      create(type, { _id: 'to', ...own }),
      update(type, 'from', (patches) => patches.update('deleted', true)),
      {
        _id: 'import',
        type: `IMPORT_TEMPLATE_INTO_${type}`,
        data: { [`template${kind}Id`]: 'from', [`destination${kind}Id`]: 'to' },
      },
    )
    expect(results).toEqual([200, 200, 200, 404])
  },
)

test('a task becomes one category, also when that is asked for twice', async () => {
  const ellen = await TestClient.signIn(service.running)
  const { userId } = ellen
  const members = [{ _id: 'm', userId, permissionGroup: 'ADMIN' }]
  const board = create('PROJECT', { _id: 'shed', name: 'Shed', ownerUserId: userId, members })
  const task = create('TASK', { _id: 'roof', name: 'Roof', projectId: 'shed' })
  const convert = (_id: string) => ({
    _id,
    type: 'CONVERT_TASK_TO_GROUP',
    data: { taskId: 'roof' },
  })
  const { results } = await ellen.send(board, task, convert('first'), convert('second'))
  const { body } = await ellen.call('GET', '/api/v2/projects/shed')
  const names = body.groups.map(({ name }: { name: string }) => name)
  expect([results, names]).toEqual([[200, 200, 200, 200], ['Roof']])
})
