import { documentId } from '../../demo/documents'
import { secondLogin } from '../../demoLogin'
import type { EntityRecord } from '../../entities/records'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()

const getBranches = async (client: TestClient, id: string): Promise<EntityRecord[]> =>
  (await client.call('GET', `/api/v2/papers/${id}`)).body.paperItems

test('branches take the fonts of a map for their depth, also for those who load it later', async () => {
  const ellen = await TestClient.signIn(service.running)
  const id = documentId('year')
  const depthSettings = [
    { fontSize: 40, fontFamily: 'Lora' },
    { fontSize: 20, fontFamily: 'use-0' },
  ]
  const { received } = await ellen.send(
    update('PAPER', id, (patches) => patches.update('depthSettings', depthSettings)),
  )
  expect(received.filter(({ data }) => data.type === 'PAPER_ITEM')).toEqual([])
  const branches = await getBranches(ellen, id)
  const getStyles = (text: string) => {
    const { richText } = branches.find((branch) => branch.text === text) as EntityRecord
    const [block] = (richText as { blocks: { inlineStyleRanges: { style: string }[] }[] }).blocks
    return block?.inlineStyleRanges.map(({ style }) => style)
  }
  expect(getStyles('Our Year')).toEqual(['fontfamily-Lora', 'fontsize-40'])
  expect(getStyles('Larch')).toEqual(['fontfamily-Lora', 'fontsize-20'])
})

test('a branch that was emptied has no words in lists either', async () => {
  const ellen = await TestClient.signIn(service.running)
  const id = documentId('year')
  const larch = (await getBranches(ellen, id)).find(({ text }) => text === 'Larch') as EntityRecord
  const richText = { blocks: [{ text: '' }], entityMap: {} }
  await ellen.send(
    update('PAPER_ITEM', larch._id, (patches) => patches.update('richText', richText)),
  )
  const branches = await getBranches(ellen, id)
  expect(branches.find(({ _id }) => _id === larch._id)).toMatchObject({ richText, text: '' })
})

test('a mind map takes its task board along into the archive and back', async () => {
  const { email, password } = secondLogin
  const priya = await TestClient.signIn(service.running, email, password)
  const setArchived = (isArchived: boolean) =>
    update('PAPER', documentId('opening'), (patches) => patches.update('archived', isArchived))
  const getBoard = async () => {
    const { projects } = (await priya.call('GET', '/api/v2/init')).body
    return (projects as EntityRecord[]).find(({ _id }) => _id === documentId('opening tasks'))
  }
  await priya.send(setArchived(true))
  expect(await getBoard()).toMatchObject({ archived: true, archivedBy: priya.userId })
  await priya.send(setArchived(false))
  expect(await getBoard()).toMatchObject({ archived: false, archivedBy: null })
})

test('branches that come from a template are by who took them', async () => {
  const ellen = await TestClient.signIn(service.running)
  const data = { templatePaperId: documentId('template-decision'), destinationPaperId: 'map' }
  await ellen.send(create('PAPER', { _id: 'map', name: 'Map', ownerUserId: ellen.userId }), {
    _id: 'import',
    type: 'IMPORT_TEMPLATE_INTO_PAPER',
    data,
  })
  const branches = await getBranches(ellen, 'map')
  const creators = branches.map((branch) => (branch.createdByObject as EntityRecord).fullname)
  expect(new Set(creators)).toEqual(new Set(['Ellen Marsh']))
})

test('a branch that somebody hangs on a deleted one, or on what hangs on it, stays in sight', async () => {
  const ellen = await TestClient.signIn(service.running)
  const branch = { type: 'node', paperId: 'tree' }
  const hang = (id: string, parentId: string) =>
    update('PAPER_ITEM', id, (patches) => patches.update('parentId', parentId))
  await ellen.send(
    create('PAPER', { _id: 'tree', name: 'Tree', ownerUserId: ellen.userId }),
    create('PAPER_ITEM', { _id: 'idea', type: 'mainidea', paperId: 'tree' }),
    ...['a', 'b', 'c'].map((_id) => create('PAPER_ITEM', { _id, ...branch, parentId: 'idea' })),
    hang('a', 'b'),
    hang('b', 'a'),
    update('PAPER_ITEM', 'c', (patches) => patches.update('deleted', true)),
    hang('a', 'c'),
    create('PAPER_ITEM', { _id: 'late', ...branch, parentId: 'c' }),
  )
  const parents = (await getBranches(ellen, 'tree')).map(({ _id, parentId }) => [_id, parentId])
  expect(Object.fromEntries(parents)).toEqual({ idea: null, a: 'b', b: 'idea', late: null })
})

test.each([
  ['at once', ''],
  ['to the next run', ''],
  ['under a new client id', 'new'],
])('what others hang on a branch unseen outlives its deletion, told %s', async (told, newId) => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email, secondLogin.password)
  const paperId = documentId('year')
  const hang = (_id: string, parentId: string | null) =>
    create('PAPER_ITEM', { _id, type: 'node', paperId, parentId })
  const move = (id: string, parentId: string) =>
    update('PAPER_ITEM', id, (patches) => patches.update('parentId', parentId))
  await ellen.send(hang('limb', null), hang('own', 'limb'))
  await priya.send(hang('twig', 'limb'), hang('elsewhere', null))
  const { channelId, sequenceNumber } = (await ellen.call('POST', '/api/v2/client')).body
  await priya.send(hang('late', 'limb'), hang('leaf', 'twig'), hang('bud', 'leaf'))
  await priya.send(move('elsewhere', 'own'))
  // Asks for what comes after all that she has.
  const place = `17${String(sequenceNumber).padStart(15, '0')}`
  await ellen.call('GET', `/v2/subscribe/key/${channelId}/0?tt=${place}`)

  const deletion = update('PAPER_ITEM', 'limb', (patches) => patches.update('deleted', true))
  const timestamp = new Date().toISOString()
  if (told === 'to the next run') ellen.moveTo(await service.restart())
  const headers = { 'X-Client-Id': newId || ellen.clientId }
  if (newId) await ellen.call('POST', '/api/v2/client', undefined, headers)
  const messages = [{ ...deletion, timestamp, clientId: ellen.clientId }]
  await ellen.call('POST', '/api/v2/sync', { messages }, headers)
  const added = new Set(['limb', 'own', 'twig', 'elsewhere', 'late', 'leaf', 'bud'])
  const left = (await getBranches(ellen, paperId)).filter(({ _id }) => added.has(_id))
  const parents = left.map(({ _id, parentId }) => [_id, parentId])
  expect(Object.fromEntries(parents)).toEqual({
    ...{ elsewhere: null, late: null, leaf: null, bud: 'leaf' },
  })
})

test('who has deleted a branch can restore it, with all that has gone with it', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email, secondLogin.password)
  const paperId = documentId('year')
  const add = (_id: string, more: object) => create('PAPER_ITEM', { _id, paperId, ...more })
  const set = (id: string, deleted: boolean, parentId?: string) =>
    update('PAPER_ITEM', id, (patches) => {
      patches.update('deleted', deleted)
      if (parentId) patches.update('parentId', parentId)
    })
  await ellen.send(
    ...['old', 'new'].map((id) => add(id, {})),
    add('cut', { parentId: 'old', text: 'Cut' }),
  )
  await priya.send(
    add('cut-leaf', { parentId: 'cut' }),
    add('cut-line', { type: 'relationship', sourceId: 'cut-leaf', targetId: 'new' }),
    add('cut-group', { type: 'category', categoryMembers: ['cut'] }),
  )
  const ids = ['cut', 'cut-leaf', 'cut-line', 'cut-group']
  const find = async () => {
    const found = (await getBranches(ellen, paperId)).filter(({ _id }) => ids.includes(_id))
    return Object.fromEntries(found.map(({ _id, parentId }) => [_id, parentId]))
  }
  await ellen.send(set('cut', true))
  expect(await find()).toEqual({})
  await priya.receive()

  const [top = '', ...others] = ids
  const { results } = await ellen.send(
    set(top, false, 'new'),
    ...others.map((id) => set(id, false)),
  )
  expect(results).toEqual([200, 200, 200, 200])
  const restored = { cut: 'new', 'cut-leaf': 'cut', 'cut-line': null, 'cut-group': null }
  expect(await find()).toEqual(restored)
  // Whole, before the change itself: nobody has to fetch them.
  const news = (await priya.receive()).filter(({ data }) => data.type === 'PAPER_ITEM')
  expect(news.slice(0, 2)).toMatchObject([
    { type: 'CREATE_ENTITY', data: { attributes: { _id: 'cut', text: 'Cut', deleted: false } } },
    { type: 'UPDATE_ENTITY', data: { id: 'cut' } },
  ])

  // Somebody deletes the place where it is to go, and that where it was.
  await ellen.send(
    set('cut', true),
    set('new', true),
    set('cut', false, 'new'),
    set('cut-leaf', false),
  )
  expect(await find()).toEqual({ cut: null, 'cut-leaf': 'cut' })
})

test('a branch goes with all below it, however deep that reaches, and with what joins any of it', async () => {
  const ellen = await TestClient.signIn(service.running)
  const paperId = documentId('year')
  const add = (_id: string, more: object) => create('PAPER_ITEM', { _id, paperId, ...more })
  const chain = Array.from({ length: 1500 }, (_, at) =>
    add(`deep-${at}`, { parentId: at > 0 ? `deep-${at - 1}` : null }),
  )
  await ellen.send(
    ...chain,
    add('deep-free', {}),
    add('deep-line', { type: 'relationship', sourceId: 'deep-free', targetId: 'deep-1400' }),
    add('deep-all', { type: 'category', categoryMembers: ['deep-7', 'deep-1400'] }),
    add('deep-some', { type: 'category', categoryMembers: ['deep-free', 'deep-7', 'deep-8'] }),
  )
  const remove = update('PAPER_ITEM', 'deep-0', (patches) => patches.update('deleted', true))
  expect((await ellen.send(remove)).results).toEqual([200])
  const left = (await getBranches(ellen, paperId)).filter(({ _id }) => _id.startsWith('deep-'))
  expect(left.map(({ _id, categoryMembers }) => [_id, categoryMembers])).toEqual([
    ['deep-free', []],
    ['deep-some', ['deep-free']],
  ])
})

test('nothing hangs on a line or a category', async () => {
  const ellen = await TestClient.signIn(service.running)
  const paperId = documentId('year')
  const hang = (id: string, parentId: string) =>
    update('PAPER_ITEM', id, (patches) => patches.update('parentId', parentId))
  const { results } = await ellen.send(
    create('PAPER_ITEM', { _id: 'line', type: 'relationship', paperId }),
    create('PAPER_ITEM', { _id: 'group', type: 'category', paperId }),
    create('PAPER_ITEM', { _id: 'free', paperId }),
    create('PAPER_ITEM', { paperId, parentId: 'line' }),
    hang('free', 'line'),
    hang('free', 'group'),
  )
  expect(results).toEqual([200, 200, 200, 403, 403, 403])
})

test('a map keeps its one central idea, which hangs on nothing', async () => {
  const ellen = await TestClient.signIn(service.running)
  const idea = (_id: string) => create('PAPER_ITEM', { _id, type: 'mainidea', paperId: 'map' })
  const setDeleted = (id: string, deleted: boolean) =>
    update('PAPER_ITEM', id, (patches) => patches.update('deleted', deleted))
  const { results } = await ellen.send(
    create('PAPER', { _id: 'map', ownerUserId: ellen.userId }),
    create('PAPER_ITEM', { _id: 'free', paperId: 'map' }),
    idea('first'),
    setDeleted('first', true),
    idea('second'),
    setDeleted('first', false),
    update('PAPER_ITEM', 'second', (patches) => patches.update('parentId', 'free')),
  )
  expect(results).toEqual([200, 200, 200, 200, 200, 403, 403])
})

test.each([
  ['box', 'FULL'],
  ['radial', 'NONE'],
  ['organic', 'NONE'],
])(
  'a layout that somebody chooses while a map becomes "%s" leaves it %s',
  async (themeId, kept) => {
    const priya = await TestClient.signIn(service.running, secondLogin.email)
    const id = documentId('opening')
    const change = (name: string, value: string) =>
      update('PAPER', id, (patches) => patches.update(name, value))
    await priya.send(change('layoutType', 'FULL'), change('themeId', themeId))
    await priya.send(change('layoutType', 'NONE'))
    const { papers } = (await priya.call('GET', `/api/v2/papers/${id}`)).body
    expect(papers[0].layoutType).toBe(kept)
  },
)
