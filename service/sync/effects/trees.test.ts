import { documentId } from '../../demo/documents'
import { secondLogin } from '../../demoLogin'
import type { EntityRecord } from '../../entities/records'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()

test.each([
  ['GROUP', 'PROJECT', 'next-year', 'projectId', 'projects', 'groups', null],
  // Only categories are archived.
  ['PAPER_ITEM', 'PAPER', 'year', 'paperId', 'papers', 'paperItems', 'old'],
] as const)(
  'a %s goes back from where nobody would see it any more',
  async (type, documentType, key, attribute, segment, list, around) => {
    const ellen = await TestClient.signIn(service.running)
    const priya = await TestClient.signIn(service.running, secondLogin.email)
    const id = documentId(key)
    const add = (_id: string, parentId: string | null, place = id) =>
      create(type, { _id, name: _id, [attribute]: place, parentId })
    const hang = (_id: string, parentId: string) =>
      update(type, _id, (patches) => patches.update('parentId', parentId))
    await ellen.send(add('around', null), add('top', null), add('inside', 'around'))
    await ellen.send(
      add('old', null),
      update(type, 'old', (patches) => patches.update('archived', true)),
    )
    await ellen.send(
      ...[add('first', null), add('second', 'first'), add('third', 'second')],
      ...[hang('first', 'third'), hang('second', 'second')],
    )
    await priya.send(
      create(documentType, { _id: 'own', ownerUserId: priya.userId }),
      add('far', null, 'own'),
      hang('top', 'far'),
      hang('inside', 'far'),
      add('new', 'far'),
      hang('around', 'old'),
    )
    const { body } = await ellen.call('GET', `/api/v2/${segment}/${id}`)
    const parents = (body[list] as EntityRecord[]).map(({ _id, parentId }) => [_id, parentId])
    expect(Object.fromEntries(parents)).toMatchObject({
      ...{ around, top: null, inside: 'around', new: null },
      ...{ first: null, second: 'first', third: 'second' },
    })
  },
)

test('of two categories that go into each other, one stays, with the colours of all that lies in it', async () => {
  const ellen = await TestClient.signIn(service.running)
  const projectId = documentId('next-year')
  const add = (_id: string, parentId: string | null, style: string) =>
    create('GROUP', { _id, name: _id, projectId, parentId, style })
  const put = (id: string, parentId: string, style: string) =>
    update('GROUP', id, (patches) => patches.update('parentId', parentId).update('style', style))
  await ellen.send(
    ...[add('red', null, 'STYLE_1'), add('blue', null, 'STYLE_2'), add('sky', 'blue', 'STYLE_2')],
    ...[put('red', 'blue', 'STYLE_2'), put('blue', 'red', 'STYLE_1')],
  )
  const { body } = await ellen.call('GET', `/api/v2/projects/${projectId}`)
  const places = (body.groups as EntityRecord[]).map(({ _id, parentId, style }) => [
    _id,
    [parentId, style],
  ])
  expect(Object.fromEntries(places)).toMatchObject({
    red: ['blue', 'STYLE_2'],
    blue: [null, 'STYLE_2'],
    sky: ['blue', 'STYLE_2'],
  })
})

test('a branch that somebody brings back doesn’t go with the one that a colleague deletes unseen', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const paperId = documentId('year')
  const add = (_id: string, parentId: string | null) =>
    create('PAPER_ITEM', { _id, type: 'node', paperId, parentId })
  const setDeleted = (id: string, isDeleted: boolean) =>
    update('PAPER_ITEM', id, (patches) => patches.update('deleted', isDeleted))
  await ellen.send(add('branch', null), add('twig', 'branch'), add('bud', 'branch'))
  await ellen.send(setDeleted('twig', true))
  // So far she has heard of everything.
  await priya.register()
  const timestamp = new Date().toISOString()
  await ellen.send(setDeleted('twig', false))
  await priya.send({ ...setDeleted('branch', true), timestamp })
  const { body } = await ellen.call('GET', `/api/v2/papers/${paperId}`)
  const left = (body.paperItems as EntityRecord[]).map(({ _id, parentId }) => [_id, parentId])
  const places = Object.fromEntries(left)
  expect([places.branch, places.bud, places.twig]).toEqual([undefined, undefined, null])
})

test('a branch that somebody has cut and pasted unseen goes whole when a colleague cuts it, too', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const paperId = documentId('year')
  const setDeleted = (id: string, isDeleted: boolean) =>
    update('PAPER_ITEM', id, (patches) => patches.update('deleted', isDeleted))
  await ellen.send(
    create('PAPER_ITEM', { _id: 'cut', paperId, parentId: null }),
    create('PAPER_ITEM', { _id: 'hanging', paperId, parentId: 'cut' }),
  )
  await priya.register()
  const timestamp = new Date().toISOString()
  await ellen.send(setDeleted('cut', true))
  await ellen.send(setDeleted('cut', false), setDeleted('hanging', false))
  await priya.send({ ...setDeleted('cut', true), timestamp })
  // Her own paste, which tells only of the first one where it hangs.
  await priya.send(setDeleted('cut', false), setDeleted('hanging', false))
  const { body } = await ellen.call('GET', `/api/v2/papers/${paperId}`)
  const hanging = (body.paperItems as EntityRecord[]).find(({ _id }) => _id === 'hanging')
  expect(hanging?.parentId).toBe('cut')
})

test.each([
  ['together with their own move', true],
  ['right after it', false],
])(
  'branches that two people hang on each other outlive the one around them that one of them cuts %s',
  async (_, isTogether) => {
    const ellen = await TestClient.signIn(service.running)
    const priya = await TestClient.signIn(service.running, secondLogin.email)
    const paperId = documentId('year')
    const add = (_id: string, parentId: string | null) =>
      create('PAPER_ITEM', { _id, paperId, parentId })
    const hang = (id: string, parentId: string) =>
      update('PAPER_ITEM', id, (patches) => patches.update('parentId', parentId))
    await ellen.send(add('around', null), add('one', 'around'), add('two', 'around'))
    await ellen.send(hang('one', 'two'))
    // She hears of that before her own move has gone. For her, both now hang on nothing but each other.
    await priya.register()
    const timestamp = new Date().toISOString()
    const changes = [
      { ...hang('two', 'one'), timestamp },
      {
        ...update('PAPER_ITEM', 'around', (patches) => patches.update('deleted', true)),
        timestamp,
      },
    ]
    if (isTogether) await priya.send(...changes)
    else for (const change of changes) await priya.send(change)
    const { body } = await ellen.call('GET', `/api/v2/papers/${paperId}`)
    const ids = (body.paperItems as EntityRecord[]).map(({ _id }) => _id)
    expect(ids).toEqual(expect.arrayContaining(['one', 'two']))
    expect(ids).not.toContain('around')
  },
)

test.each([
  ['somewhere else', 'far', { near: 'idea', far: 'idea', target: 'far', moved: 'leaf' }],
  ['onto each other', 'moved', { near: 'idea', far: 'idea', target: 'near', moved: 'leaf' }],
])(
  'branches that two people cut and paste %s at once stay on the map',
  async (_, place, places) => {
    const ellen = await TestClient.signIn(service.running)
    const priya = await TestClient.signIn(service.running, secondLogin.email)
    const paperId = documentId('year')
    const id = (name: string) => `${place}-${name}`
    const add = (name: string, parent: string | null) =>
      create('PAPER_ITEM', { _id: id(name), paperId, parentId: parent && id(parent) })
    const cut = (name: string) =>
      update('PAPER_ITEM', id(name), (patches) => patches.update('deleted', true))
    const paste = (name: string, parent: string) =>
      update('PAPER_ITEM', id(name), (patches) =>
        patches
          .update('deleted', false)
          .update('parentId', id(parent))
          .update('relative', { x: 5, y: 5 }),
      )
    await ellen.send(
      ...[add('idea', null), add('near', 'idea'), add('far', 'idea')],
      ...[add('target', 'near'), add('leaf', 'target'), add('moved', 'idea')],
    )
    await priya.register()
    const timestamp = new Date().toISOString()
    await ellen.send(cut('moved'))
    await ellen.send(paste('moved', 'leaf'))
    await priya.send({ ...cut('target'), timestamp })
    await ellen.send(add('late', 'target'))
    await priya.send(paste('target', place), paste('leaf', 'target'))
    const { body } = await ellen.call('GET', `/api/v2/papers/${paperId}`)
    const parents = (body.paperItems as EntityRecord[]).map(({ _id, parentId }) => [_id, parentId])
    const wanted = Object.entries({ ...places, leaf: 'target', late: 'target' }).map(
      ([name, parent]) => [id(name), id(parent)],
    )
    expect(Object.fromEntries(parents)).toMatchObject(Object.fromEntries(wanted))
    const target = (body.paperItems as EntityRecord[]).find(({ _id }) => _id === id('target'))
    expect(target?.relative).toEqual(places.target === 'near' ? null : { x: 5, y: 5 })
  },
)

test('what waits for branches that were cut comes along, whatever was tried with it meanwhile', async () => {
  const ellen = await TestClient.signIn(service.running)
  const paperId = documentId('year')
  const add = (_id: string, parentId: string | null) =>
    create('PAPER_ITEM', { _id, paperId, parentId })
  const cut = (id: string) => update('PAPER_ITEM', id, (patches) => patches.update('deleted', true))
  const paste = (id: string, parentId: string) =>
    update('PAPER_ITEM', id, (patches) =>
      patches.update('deleted', false).update('parentId', parentId),
    )
  await ellen.send(add('top', null), add('outer', 'top'), add('inner', 'outer'))
  await ellen.send(cut('outer'), add('waiting', 'inner'), add('leaf', 'waiting'))
  // As after a colleague has hung the one on the other: it goes back.
  await ellen.send(update('PAPER_ITEM', 'waiting', (patches) => patches.update('parentId', 'leaf')))
  await ellen.send(paste('inner', 'outer'), paste('outer', 'top'))
  const { body } = await ellen.call('GET', `/api/v2/papers/${paperId}`)
  const parents = (body.paperItems as EntityRecord[]).map(({ _id, parentId }) => [_id, parentId])
  expect(Object.fromEntries(parents)).toMatchObject({
    outer: 'top',
    inner: 'outer',
    waiting: 'inner',
    leaf: 'waiting',
  })
})

test('a branch that can’t hang where somebody has moved it stands again as it did before', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const paperId = documentId('year')
  const hang = (id: string, parentId: string) =>
    update('PAPER_ITEM', id, (patches) =>
      patches
        .update('parentId', parentId)
        .update('relative', { x: 50, y: 50 })
        .update('listPosition', 1024)
        .update('edgeStartColour', '#00ff00'),
    )
  const place = { relative: { x: 2, y: 2 }, listPosition: 6, edgeStartColour: '#ff0000' }
  await ellen.send(
    create('PAPER_ITEM', { _id: 'trunk', paperId, parentId: null }),
    create('PAPER_ITEM', { _id: 'ash', paperId, parentId: 'trunk' }),
    create('PAPER_ITEM', { _id: 'elm', paperId, parentId: 'trunk', ...place }),
  )
  await ellen.send(hang('ash', 'elm'))
  await priya.send(hang('elm', 'ash'))
  const { body } = await ellen.call('GET', `/api/v2/papers/${paperId}`)
  const elm = (body.paperItems as EntityRecord[]).find(({ _id }) => _id === 'elm')
  expect(elm).toMatchObject({ ...place, parentId: 'trunk' })
})

test('what has come along with a paste isn’t deleted by the next cut, which doesn’t know of it yet', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const paperId = documentId('year')
  const add = (_id: string, parentId: string | null) =>
    create('PAPER_ITEM', { _id, paperId, parentId })
  const setDeleted = (id: string, isDeleted: boolean) => ({
    ...update('PAPER_ITEM', id, (patches) => patches.update('deleted', isDeleted)),
    timestamp: new Date().toISOString(),
  })
  await ellen.send(add('root', null), add('bough', 'root'), add('other', 'root'))
  await ellen.send(add('needle', 'other'), setDeleted('bough', true))
  await priya.send(add('nest', 'bough'))
  // She finds it in the idea bank. What follows comes in one request, as after a while without a network.
  await ellen.register()
  await ellen.send(
    ...[setDeleted('other', true), setDeleted('bough', false), setDeleted('bough', true)],
  )
  await ellen.send(setDeleted('bough', false))
  const { body } = await ellen.call('GET', `/api/v2/papers/${paperId}`)
  const nest = (body.paperItems as EntityRecord[]).find(({ _id }) => _id === 'nest')
  expect(nest?.parentId).toBe('bough')
})

test('an idea that has had another place meanwhile stays in the idea bank', async () => {
  const ellen = await TestClient.signIn(service.running)
  const paperId = documentId('year')
  const add = (_id: string, parentId: string | null) =>
    create('PAPER_ITEM', { _id, paperId, parentId })
  const change = (id: string, name: string, value: unknown) =>
    update('PAPER_ITEM', id, (patches) => patches.update(name, value))
  await ellen.send(add('trunk', null), add('cut-off', 'trunk'), change('cut-off', 'deleted', true))
  await ellen.send(add('idea', 'cut-off'))
  await ellen.send(change('idea', 'parentId', 'trunk'), change('idea', 'parentId', null))
  await ellen.send(change('cut-off', 'deleted', false))
  const { body } = await ellen.call('GET', `/api/v2/papers/${paperId}`)
  expect((body.paperItems as EntityRecord[]).find(({ _id }) => _id === 'idea')?.parentId).toBeNull()
})
