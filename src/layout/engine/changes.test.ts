import type { PaperItemAttributes } from '../../models/maps/branchAttributes'
import { startEngine } from '../testing/startEngine'

type Change = Partial<PaperItemAttributes>

const tree = {
  idea: { type: 'mainidea', relative: { x: 500, y: 500 } },
  a: { parentId: 'idea', relative: { x: 50, y: 10 } },
  b: { parentId: 'a', relative: { x: 40, y: 5 } },
  c: { parentId: 'b', relative: { x: 30, y: 0 } },
} as const

async function start(paper?: object, items = {}) {
  const { client, engine } = await startEngine({ ...tree, ...items }, paper)
  const change = (id: string, values: Change) => {
    const item = client.get(id)
    item.set(values)
    return engine.processChange(item, item.getParentModel(client.entityManager))
  }
  const getShown = () => (engine.node ? engine.flattenTree(engine.node).map(({ id }) => id) : [])
  return { client, engine, change, getShown }
}

const image = { largeUrl: 'a.png' }

test.each<[isNeeded: boolean, change: Change, before: Change]>([
  [true, { text: 'x' }, {}],
  [false, { text: '' }, { text: 'x' }],
  [true, { reactions: [] }, { reactions: [{ emoji: '1', addedBy: 'me', addedAt: '' }] }],
  [true, { listPosition: 0 }, {}],
  [false, { textColour: 'red' }, {}],
  [true, { boxShape: null }, { boxShape: 'cloud' }],
  [true, { collapsedUserIds: ['me', 'you'] }, { collapsedUserIds: ['you'] }],
  [true, { collapsedUserIds: [] }, { collapsedUserIds: ['me'] }],
  [false, { collapsedUserIds: ['me'] }, { collapsedUserIds: ['me', 'you'] }],
  [true, { coverImage: null }, { coverImage: image }],
  [true, { textColour: 'red' }, { coverImage: image }],
])('whether the map needs a layout: %s after %j', async (isNeeded, values, before) => {
  const { client, change } = await start({}, { a: { ...tree.a, ...before } })
  expect(change('a', values)).toBe(isNeeded)
  expect(client.get('a').dirty).toBe(isNeeded)
})

test('on an organic map a branch takes along what hangs on it, and mirrors it for all', async () => {
  const { client, engine, change } = await start({ themeId: 'organic', layoutType: 'NONE' })
  const move = (x: number) => client.get('a').setPosition(client.entityManager, { x, y: 10 })
  engine.performLayout()
  const getPlaces = () => ['a', 'b', 'c'].map((id) => client.get(id).getAbsoluteX())
  expect(getPlaces()).toEqual([550, 590, 620])
  change('a', { relative: { x: 60, y: 10 } })
  expect(getPlaces()).toEqual([560, 600, 630])
  move(-60)
  expect(getPlaces()).toEqual([440, 400, 370])
  const paperItems = [
    { paperItemId: 'b', relative: { x: -40, y: 5 } },
    { paperItemId: 'c', relative: { x: -30, y: 0 } },
  ]
  expect(client.messages.at(-1)).toEqual({
    type: 'SYNC_POSITIONS',
    data: { paperId: 'map', paperItems },
  })
  move(0)
  expect(getPlaces()).toEqual([500, 460, 430])
  engine.performLayout()
  change('b', { text: 'b' })
  expect(['idea', 'a', 'b', 'c'].filter((id) => client.get(id).dirty)).toEqual(['a', 'b'])
})

test('branches join and leave the tree at once', async () => {
  const { client, engine, getShown } = await start()
  const hold = (_id: string, attributes: object) => {
    client.hold('PAPER_ITEM', { _id, type: 'node', paperId: 'map', ...attributes })
    return client.get(_id)
  }
  hold('e', { parentId: 'd', relative: { x: 10, y: 0 }, listPosition: 1 })
  const added = hold('d', { parentId: 'a', relative: { x: 20, y: 0 }, listPosition: 1 })
  expect(engine.processAdd(added)).toBe(true)
  expect(getShown()).toEqual(['idea', 'a', 'd', 'e', 'b', 'c'])
  expect(engine.lookupNode(null, 'e')).toMatchObject({ depth: 3, parent: { id: 'd' } })
  expect([added.dirty, client.get('a').dirty]).toEqual([true, true])
  expect(engine.processAdd(hold('floating', {}))).toBe(true)
  expect(engine.processRemove(client.get('b'))).toBe(true)
  expect(getShown()).toEqual(['idea', 'a', 'd', 'e'])
  expect(engine.lookupNode(null, 'c')).toBeNull()
  const line = hold('line', { type: 'relationship' })
  const category = hold('category', { type: 'category' })
  expect([engine.processAdd(line), engine.processAdd(category)]).toEqual([false, true])
  expect([engine.relationships, engine.categories]).toEqual([[line], [category]])
  expect([engine.processRemove(line), engine.processRemove(category)]).toEqual([true, true])
  expect([engine.relationships, engine.categories]).toEqual([[], []])
  await client.written()
})
