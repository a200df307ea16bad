import { startEngine } from '../testing/startEngine'
import { findMove, moveBranch } from './moveBranch'
import { getBox } from './nodeAreas'

const items = {
  idea: { type: 'mainidea', relative: { x: 500, y: 500 }, width: 200, height: 100 },
  a: { parentId: 'idea', relative: { x: 500, y: -200 } },
  b: { parentId: 'idea', relative: { x: 500, y: 0 } },
  c: { parentId: 'idea', relative: { x: 500, y: 200 } },
  left: { parentId: 'idea', relative: { x: -500, y: 0 }, boxShape: 'rounded' },
  child: { parentId: 'b', relative: { x: 200, y: 0 } },
} as const

let written = async () => {}

afterEach(() => written())

async function start(themeId: string, layoutType: string) {
  const { client, engine } = await startEngine(items, { themeId, layoutType })
  written = () => client.written()
  engine.performLayout()
  const getNode = (id: string) => {
    const node = engine.lookupNode(null, id)
    if (!node) throw new Error(id)
    return node
  }
  /** Takes the box of a branch by its middle. */
  const find = (id: string, by: { x: number; y: number }) => {
    const node = getNode(id)
    const finger = { x: (node.cx ?? 0) + by.x, y: node.y + by.y }
    return findMove(engine, node, { by, finger })
  }
  const drop = (id: string, by: { x: number; y: number }) => {
    const move = find(id, by)
    if (move) moveBranch(engine, getNode(id), move)
    engine.performLayout()
    return move?.kind ?? null
  }
  const getOrder = () => getNode('idea').children.map(({ id }) => id)
  return { client, find, drop, getNode, getOrder }
}

test('where the map is laid out by itself, a drop changes the order of siblings, or their side', async () => {
  const { drop, getNode, getOrder } = await start('box', 'FULL')
  expect(getOrder()).toEqual(['a', 'b', 'c', 'left'])
  expect(drop('a', { x: 3, y: 2 })).toBeNull()
  const down = getNode('c').y - getNode('a').y + 16
  expect(drop('a', { x: 0, y: down })).toBe('order')
  expect(getOrder()).toEqual(['b', 'c', 'a', 'left'])
  expect(drop('c', { x: -2000, y: 40 })).toBe('order')
  expect(getOrder()).toEqual(['b', 'a', 'left', 'c'])
  expect(getNode('c').right).toBe(false)
})

test('what hangs on a branch turns with it', async () => {
  const { client, drop } = await start('box', 'FULL')
  expect(drop('b', { x: -2000, y: 0 })).toBe('order')
  expect(client.get('child').getPosition()).toEqual({ x: -200, y: 0 })
})

test('on an organic map a branch stays where it is put, with all that hangs on it', async () => {
  const { client, drop, getNode } = await start('organic', 'NONE')
  const [before, child] = [{ ...getNode('b') }, { ...getNode('child') }]
  expect(drop('b', { x: 30, y: 400 })).toBe('place')
  expect(getNode('b')).toMatchObject({ x: before.x + 30, y: before.y + 400 })
  expect(getNode('child')).toMatchObject({ x: child.x + 30, y: child.y + 400 })
  expect(client.get('b').get('relative')).toEqual({ x: 530, y: 400 })
})

test('a box that comes to the other side turns round where it is, and takes its place in the order', async () => {
  const { drop, getNode, getOrder } = await start('organic', 'PARTIAL')
  const by = { x: 1100, y: -100 }
  const { x, y, width } = getBox(getNode('left'))
  expect(drop('left', by)).toBe('place')
  expect(getBox(getNode('left'))).toMatchObject({ x: x + by.x, y: y + by.y, width })
  expect(getOrder()).toEqual(['a', 'left', 'b', 'c'])
})

test('a branch isn’t hung on what others have hung on it meanwhile, nor moved where it isn’t any more', async () => {
  const { client, find, getNode } = await start('organic', 'NONE')
  const onto = (from: string, to: string) => ({ x: 0, y: getNode(to).y - getNode(from).y })
  expect(find('b', onto('b', 'c'))).toMatchObject({ kind: 'hang' })
  client.get('c').set('parentId', 'child')
  expect(find('b', onto('b', 'c'))).toBeNull()
  expect(find('c', { x: 40, y: 900 })).toBeNull()
  client.entityManager.getCollection('PAPER_ITEM').remove(client.get('a'))
  expect(find('a', { x: 40, y: -900 })).toBeNull()
  expect(find('b', onto('b', 'a'))).toBeNull()
})

test.each([
  ['box', 'FULL'],
  ['organic', 'NONE'],
])('a branch that is dropped on another one hangs on it: %s', async (themeId, layoutType) => {
  const { client, drop, getNode } = await start(themeId, layoutType)
  const [from, to] = [getNode('c'), getNode('left')]
  const by = { x: (to.cx ?? 0) - (from.cx ?? 0), y: to.y - from.y }
  expect(drop('c', by)).toBe('hang')
  expect(client.get('c').getParentId()).toBe('left')
  expect(getNode('left').children.map(({ id }) => id)).toEqual(['c'])
  expect(getNode('c').x).toBeLessThan(getNode('left').x)
})
