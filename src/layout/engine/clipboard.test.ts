import { keepDraft, readDraft } from '../../basics/disk/drafts'
import { EventBus } from '../../basics/eventBus'
import { readLeftTexts } from '../../models/words/leftTexts'
import { type Items, startEngine } from '../testing/startEngine'
import { takeReminder } from './cutBranches'
import { LayoutManager } from './LayoutManager'

const mayEdit = { permissions: { 'paper/paperItem/update': { value: 'YES' } } }

const events: string[] = []
EventBus.on('clipboardPopulated', () => events.push('populated'))
EventBus.on('clipboardCleared', () => events.push('cleared'))

beforeEach(() => {
  events.length = 0
})

const idea = { type: 'mainidea', relative: { x: 500, y: 500 } } as const

const onIdea = (x: number, y = 0) => ({ parentId: 'idea', relative: { x, y } })

const tree = {
  idea,
  alpha: { ...onIdea(300, -80), text: 'Alpha' },
  one: { parentId: 'alpha', relative: { x: 200, y: -20 }, text: 'One' },
  two: { parentId: 'alpha', relative: { x: 200, y: 20 }, text: 'Two' },
  leaf: { ...onIdea(300, 30), text: 'Leaf' },
  left: { ...onIdea(-300, 7), text: 'Left', listPosition: 1024 },
} satisfies Items

async function start(items: Items, paper: object = mayEdit) {
  const { client, engine } = await startEngine(items, paper)
  let seen = client.messages.length
  /** The branches created since the last call. */
  const takeCreated = () => {
    const messages = client.messages.slice(seen)
    seen += messages.length
    return messages
      .filter(({ type }) => type === 'CREATE_ENTITY')
      .map(({ data }) => (data as { attributes: Record<string, unknown> }).attributes)
  }
  const get = (...ids: string[]) => ids.map((id) => client.get(id))
  return { client, engine, takeCreated, get }
}

test('a copied branch is pasted as new branches, in the font of their depth', async () => {
  const { client, engine, takeCreated, get } = await start(tree)
  engine.copy(get('alpha'))
  expect(engine.getClipboardItemsCount()).toBe(3)
  engine.paste(get('leaf'))
  expect(engine.getClipboardItemsCount()).toBe(3)
  const created = takeCreated()
  const [top, one, two] = created
  expect(created).toMatchObject([
    { parentId: 'leaf', text: 'Alpha', relative: { x: 300, y: 30 }, listPosition: 1024 },
    { parentId: top?._id, text: 'One', relative: { x: 200, y: -20 }, listPosition: 1024 },
    { parentId: top?._id, text: 'Two', relative: { x: 200, y: 20 }, listPosition: 2048 },
  ])
  expect(new Set([top, one, two].map((each) => each?._id)).size).toBe(3)
  const family = { offset: 0, length: 5, style: 'fontfamily-Open Sans' }
  const size = { offset: 0, length: 5, style: 'fontsize-29' }
  expect(top?.richText).toMatchObject({ blocks: [{ inlineStyleRanges: [family, size] }] })
  const smaller = [{}, { style: 'fontsize-26' }]
  expect(one?.richText).toMatchObject({ blocks: [{ inlineStyleRanges: smaller }] })
  expect(events).toEqual(['populated'])
  await client.written()
})

test('what hangs on a copied branch stays in the order that people gave it', async () => {
  const { client, engine, takeCreated, get } = await start({
    ...tree,
    two: { ...tree.two, listPosition: -1024 },
  })
  engine.copy(get('alpha'))
  engine.paste(get('leaf'))
  const created = takeCreated().map(({ text, listPosition }) => [text, listPosition])
  expect(created.slice(1)).toEqual([
    ['Two', 1024],
    ['One', 2048],
  ])
  await client.written()
})

test('on the other side of the central idea a branch is mirrored, and back again', async () => {
  const { client, engine, takeCreated, get } = await start(tree)
  engine.copy(get('alpha'))
  const getX = () => takeCreated().map(({ relative }) => (relative as { x: number }).x)
  engine.paste(get('left'))
  expect(getX()).toEqual([-300, -200, -200])
  engine.paste(get('leaf'))
  expect(getX()).toEqual([300, 200, 200])
  await client.written()
})

test('pasted branches come last, below all that is there', async () => {
  const { client, engine, takeCreated, get } = await start({
    ...tree,
    target: onIdea(300, 0),
    first: { parentId: 'target', relative: { x: 200, y: 100 }, listPosition: 3072 },
    second: { parentId: 'target', relative: { x: 200, y: -50 }, listPosition: 1024 },
  })
  engine.copy(get('one', 'leaf'))
  engine.paste(get('target', 'left'))
  expect(takeCreated()).toMatchObject([
    { text: 'One', parentId: 'target', relative: { y: 121 }, listPosition: 4096 },
    { text: 'Leaf', parentId: 'target', relative: { y: 142 }, listPosition: 5120 },
  ])
  await client.written()
})

test('the central idea takes branches next to it, wherever it stands on the canvas', async () => {
  const { client, engine, takeCreated, get } = await start(tree)
  engine.copy(get('one'))
  engine.paste(get('idea'))
  expect(takeCreated()).toMatchObject([{ parentId: 'idea', relative: { x: 200, y: 51 } }])
  await client.written()
})

test('a branch keeps its notes, in the form that they have', async () => {
  const { client, engine, takeCreated, get } = await start({
    ...tree,
    both: { ...onIdea(300), description: 'old', tinymceNotes: '<p>new</p>' },
    emptied: { ...onIdea(300), description: 'old', tinymceNotes: '' },
    old: { ...onIdea(300), description: 'old' },
    none: { ...onIdea(300), description: ' ' },
  })
  engine.copy(get('both', 'emptied', 'old', 'none'))
  engine.paste(get('leaf'))
  const notes = takeCreated().map(({ description, tinymceNotes }) => [description, tinymceNotes])
  expect(notes).toEqual([
    ['old', '<p>new</p>'],
    ['old', ''],
    ['old', null],
    [null, null],
  ])
  await client.written()
})

test('what is cut leaves the map', async () => {
  const { client, engine, get } = await start(tree)
  engine.performLayout()
  const [alpha, one] = get('alpha', 'one')
  for (const item of get('idea', 'two', 'alpha', 'left')) {
    engine.selectionHandler.selectModel(item, { multi: true })
  }
  client.takeSent()
  engine.cut()
  expect(client.takeSent()).toEqual([
    ['alpha', ['/deleted', true]],
    ['left', ['/deleted', true]],
  ])
  expect([alpha?.cut, one?.cut]).toEqual([true, true])
  expect(client.entityManager.getCollection('PAPER_ITEM').get('alpha')).toBeUndefined()
  expect(engine.node && engine.flattenTree(engine.node).map(({ id }) => id)).toEqual([
    'idea',
    'leaf',
  ])
  expect(engine.findNodesByRect({ x: -1e5, y: -1e5, w: 2e5, h: 2e5 })).toHaveLength(2)
  expect(engine.selectionHandler.getSelectedCount()).toBe(0)
  expect(events).toEqual(['populated'])
  await client.written()
})

const comments = [{ _id: 'c', addedBy: 'ann', text: 'Nice' }] as never

/** A line and two categories go with the branch. */
const linked = {
  ...tree,
  alpha: { ...tree.alpha, comments },
  line: { type: 'relationship', sourceId: 'one', targetId: 'leaf' },
  other: { type: 'relationship', sourceId: 'left', targetId: 'leaf' },
  mixed: { type: 'category', categoryMembers: ['one', 'leaf'] },
  whole: { type: 'category', categoryMembers: ['alpha', 'two'] },
} satisfies Items

const restored = ['/deleted', false]

/** On the other side, a branch is mirrored. */
const sentByPaste = [
  [
    'alpha',
    restored,
    ['/parentId', 'left'],
    ['/relative', { x: -300, y: 7 }],
    ['/listPosition', 1024],
  ],
  ['one', restored, ['/relative', { x: -200, y: -20 }]],
  ['two', restored, ['/relative', { x: -200, y: 20 }]],
  ['line', restored],
  ['mixed', ['/categoryMembers/_p0', 'one']],
  ['whole', restored, ['/categoryMembers/_p0', 'alpha'], ['/categoryMembers/_p0', 'two']],
]

/** What the service does after a deletion. */
function takeAway({ entityManager }: Started['client'], ...ids: string[]) {
  for (const id of ids) entityManager.getCollection('PAPER_ITEM').get(id)?.set('deleted', true)
}

type Started = Awaited<ReturnType<typeof start>>

test.each([
  ['at once', []],
  ['after the service has deleted all of it', ['one', 'two', 'line', 'whole']],
])('the first paste after a cut, %s, restores the branches with all they had', async (_, gone) => {
  const { client, engine, takeCreated, get } = await start(linked)
  engine.cut(get('alpha'))
  takeAway(client, ...gone)
  client.takeSent()
  engine.paste(get('left'))
  expect(client.takeSent()).toEqual(sentByPaste)
  const [alpha, two] = get('alpha', 'two', 'line', 'whole')
  expect([alpha?.get('comments'), alpha?.getParentId()]).toMatchObject([comments, 'left'])
  expect([alpha?.cut, two?.cut, two?.getParentId()]).toEqual([false, false, 'alpha'])
  expect(takeCreated()).toEqual([])

  engine.paste(get('leaf'))
  expect(takeCreated()).toMatchObject([
    { text: 'Alpha', parentId: 'leaf', relative: { x: 300 } },
    { text: 'One', relative: { x: 200 } },
    { text: 'Two', relative: { x: 200 } },
  ])
  await client.written()
})

test('a paste tells where all of it stands: another device may have mirrored it meanwhile', async () => {
  const { client, engine, get } = await start(tree)
  engine.cut(get('alpha'))
  client.takeSent()
  engine.paste(get('leaf'))
  const [, ...hanging] = client.takeSent()
  expect(hanging).toEqual([
    ['one', restored, ['/relative', { x: 200, y: -20 }]],
    ['two', restored, ['/relative', { x: 200, y: 20 }]],
  ])
  await client.written()
})

test('whoever had the notes open of what was cut keeps nobody off them once it is pasted', async () => {
  const { client, engine, get } = await start({
    ...tree,
    leaf: { ...tree.leaf, userIdEditingTinymceNotes: 'ann' },
  })
  engine.cut(get('leaf'))
  client.takeSent()
  engine.paste(get('left'))
  expect(client.takeSent()[0]).toContainEqual(['/userIdEditingTinymceNotes', null])
  await client.written()
})

test('what was cut has the font of its new depth', async () => {
  const inlineStyleRanges = [{ offset: 0, length: 3, style: 'fontsize-33' }]
  const richText = { blocks: [{ text: 'Oak', inlineStyleRanges }], entityMap: {} } as never
  const { client, engine, get } = await start({
    ...tree,
    alpha: { ...tree.alpha, richText },
    one: { ...tree.one, richText },
  })
  const getSizes = () =>
    get('alpha', 'one').map((item) => /fontsize-\d+/.exec(JSON.stringify(item.getRichText()))?.[0])
  engine.cut(get('alpha'))
  engine.paste(get('leaf'))
  expect(getSizes()).toEqual(['fontsize-29', 'fontsize-26'])
  expect(JSON.stringify(client.takeSent())).toMatch(/richText.*fontsize-29.*richText.*fontsize-26/)
  await client.written()
})

test.each([
  ['cut', 'left', []],
  ['copy', 'idea', ['/parentId', 'idea']],
] as const)('what was never pasted goes back to its place before the next %s', async (...given) => {
  const [action, parentId, patch] = given
  const { client, engine, get } = await start({
    ofAnOlderMap: { ...idea, paperId: 'older' },
    ...linked,
    alpha: { ...linked.alpha, parentId: 'left' },
  })
  const [leaf] = get('leaf')
  engine.cut(get('alpha'))
  takeAway(client, 'one', 'two', 'line', 'whole')
  if (parentId === 'idea') takeAway(client, 'left')
  client.takeSent()
  engine[action](get('leaf'))
  expect(client.takeSent()).toEqual([
    ['alpha', restored, ...(patch.length > 0 ? [patch] : [])],
    ['one', restored],
    ['two', restored],
    ['line', restored],
    ['mixed', ['/categoryMembers/_p0', 'one']],
    ['whole', restored, ['/categoryMembers/_p0', 'alpha'], ['/categoryMembers/_p0', 'two']],
    ...(action === 'cut' ? [['leaf', ['/deleted', true]]] : []),
  ])
  const [alpha, one] = get('alpha', 'one')
  expect([alpha?.getParentId(), alpha?.cut, one?.cut]).toEqual([parentId, false, false])
  expect(engine.clipboard?.models).toEqual([leaf])
  await client.written()
})

test.each([
  ['once', 0, ['leaf'], [true, false, 'Leaf']],
  ['not when it passes for deleted', 25, ['leaf'], [false, false, '']],
  ['not when nothing waits', 0, [], [false, false, '']],
])('people are reminded of what they have cut: %s', async (_, hours, ids, reminded) => {
  const { client, engine, get } = await start(tree)
  if (ids.length > 0) engine.cut(get(...ids))
  const now = Date.now()
  jest.spyOn(Date, 'now').mockReturnValue(now + hours * 60 * 60 * 1000)
  // The last one is what they are asked about when they sign out.
  expect([takeReminder(engine), takeReminder(engine), readLeftTexts('me')]).toEqual(reminded)
  jest.mocked(Date.now).mockRestore()
  await client.written()
})

test('what was cut long ago stays deleted, with all that was typed there', async () => {
  const { client, engine, get } = await start(linked)
  keepDraft('me', 'notes:alpha', { html: '<p>half a sentence</p>' })
  engine.cut(get('alpha'))
  client.takeSent()
  const now = Date.now()
  jest.spyOn(Date, 'now').mockReturnValue(now + 25 * 60 * 60 * 1000)
  engine.copy(get('leaf'))
  expect([client.takeSent(), readLeftTexts('me')]).toEqual([[], ''])
  jest.mocked(Date.now).mockRestore()
  await client.written()
})

test('what was pasted and then deleted stays deleted, though the service hasn’t taken the paste yet', async () => {
  const { client, engine, get } = await start(linked)
  engine.cut(get('alpha'))
  engine.paste(get('left'))
  client.get('alpha').updateProperty(client.entityManager, 'deleted', true)
  const { entityManager } = client
  const { mindMap, selectionHandler, scroller } = engine
  const next = new LayoutManager({ entityManager, mindMap, selectionHandler, scroller })
  client.takeSent()
  next.copy(get('leaf'))
  expect(client.takeSent()).toEqual([])
  await client.written()
})

test('a cut waits for its paste through a restart, and is gone from the clipboard after that', async () => {
  const { client, engine, get } = await start(linked)
  engine.cut(get('alpha'))
  takeAway(client, 'one', 'two', 'line', 'whole')
  await client.written()
  const restart = async () => {
    await client.restart()
    client.entityManager.user = client.entityManager.getCollection('USER').get('me') ?? null
    const { entityManager } = client
    const mindMap = entityManager.getCollection('PAPER').get('map') as LayoutManager['mindMap']
    const { selectionHandler, scroller } = engine
    return new LayoutManager({ entityManager, mindMap, selectionHandler, scroller })
  }
  const next = await restart()
  expect([next.getClipboardItemsCount(), next.clipboard?.models[0]?.cut]).toEqual([3, true])
  client.takeSent()
  next.paste([client.get('left')])
  expect(client.takeSent()).toEqual(sentByPaste)
  expect(client.get('alpha').get('comments')).toMatchObject(comments)
  await client.written()
  expect((await restart()).clipboard).toBeNull()
})

test('what the service does not restore is pasted as new branches', async () => {
  const { client, engine, takeCreated, get } = await start(linked)
  engine.cut(get('alpha', 'leaf'))
  engine.paste(get('left'))
  takeCreated()
  const { outbound } = client
  for (const { _id, data } of outbound.messageQueue) {
    outbound.getMessageProcessedCallback(_id)?.(data.id === 'leaf' ? 200 : 403)
  }
  expect(takeCreated()).toMatchObject([
    { text: 'Alpha', parentId: 'left', relative: { x: -300 } },
    { text: 'One', relative: { x: -200 } },
    { text: 'Two', relative: { x: -200 } },
  ])
  // Those may be refused as well.
  expect(readDraft('me', 'cut:map')).toMatchObject({
    clones: [{ text: 'Alpha' }, { text: 'Leaf' }],
  })
  await client.written()
})

test('a cut branch is not hung on what went with it', async () => {
  const { client, engine, get } = await start(tree)
  const [one] = get('one')
  engine.cut(get('leaf', 'alpha'))
  client.takeSent()
  engine.paste(get('one'))
  expect(client.takeSent()).toEqual([])
  engine.paste(get('left'))
  expect(one?.getParentId()).toBe('alpha')
  expect(client.get('alpha').getParentId()).toBe('left')
  await client.written()
})

test('nothing is pasted on a line or a category', async () => {
  const { client, engine, takeCreated, get } = await start(linked)
  engine.copy(get('leaf'))
  engine.paste(get('line'))
  engine.paste(get('mixed'))
  expect(takeCreated()).toEqual([])
  await client.written()
})

test('items leave the clipboard one by one, with what they would paste', async () => {
  const { client, engine, get } = await start(tree)
  engine.copy(get('alpha', 'leaf'))
  engine.resetClipboard('alpha')
  expect(engine.getClipboardItemsCount()).toBe(1)
  expect(events).toEqual(['populated'])
  engine.resetClipboard('leaf')
  expect(engine.clipboard).toBeNull()
  engine.resetClipboard()
  expect(events).toEqual(['populated', 'cleared'])
  await client.written()
})

test('without the right to edit, a branch can only be copied', async () => {
  const { client, engine, takeCreated, get } = await start(tree, {})
  engine.cut(get('alpha'))
  expect(engine.clipboard).toBeNull()
  engine.copy(get('alpha'))
  engine.paste(get('leaf'))
  expect(engine.getClipboardItemsCount()).toBe(3)
  expect(takeCreated()).toEqual([])
  await client.written()
})

test('a deleted branch that is still selected gets no children', async () => {
  const { client, engine, takeCreated, get } = await start(tree)
  engine.copy(get('alpha'))
  const [leaf] = get('leaf')
  if (leaf) engine.selectionHandler.selectModel(leaf)
  leaf?.set('deleted', true)
  engine.paste()
  expect(takeCreated()).toEqual([])
  await client.written()
})
