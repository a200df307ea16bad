import { type Items, startEngine } from '../testing/startEngine'
import { FreePlaces } from './FreePlaces'
import { locateBranch } from './locateBranch'
import { findMove, moveBranch } from './moveBranch'
import { getBox } from './nodeAreas'

const mayEdit = { 'paper/paperItem/update': { value: 'YES' } }
const write = (text: string) => ({
  text,
  richText: {
    blocks: [{ text, inlineStyleRanges: [{ offset: 0, length: 99, style: 'fontsize-29' }] }],
  },
})

const items = {
  idea: { type: 'mainidea', relative: { x: 500, y: 500 }, ...write('Winter') },
  stock: { parentId: 'idea', relative: { x: 500, y: 0 }, ...write('Clear and count the stocks') },
  list: { parentId: 'stock', relative: { x: 300, y: 0 }, ...write('List') },
  shelves: { parentId: 'idea', relative: { x: -500, y: 0 }, ...write('New shelves') },
  wood: { parentId: 'shelves', relative: { x: -300, y: 0 }, ...write('Wood') },
} as unknown as Items

async function start(themeId: string) {
  const paper = { themeId, layoutType: 'NONE', permissions: mayEdit }
  const { client, engine } = await startEngine(items, paper)
  const getNode = (id: string) => {
    const node = engine.lookupNode(null, id)
    if (!node) throw new Error(id)
    return node
  }
  engine.performLayout()
  return { client, engine, getNode }
}

test('boxes that nobody lays out stay where they are dropped', async () => {
  const { client, engine, getNode } = await start('box')
  const node = getNode('stock')
  const by = { x: 30, y: 400 }
  const move = findMove(engine, node, { by, finger: { x: getBox(node).x + 430, y: node.y + 400 } })
  expect(move).toMatchObject({ kind: 'place', relative: { x: 530, y: 400 } })
  if (move) moveBranch(engine, node, move)
  expect(client.get('stock').getPosition()).toEqual({ x: 530, y: 400 })
  await client.written()
})

test.each([
  ['cut', 'box', true],
  ['copy', 'box', true],
  ['copy', 'radial', false],
] as const)('what is pasted there covers nothing: %s, %s', async (action, themeId, isClear) => {
  const { client, engine } = await start(themeId)
  engine[action]([client.get('shelves')])
  engine.paste([client.get('idea')])
  const pasted = client.entityManager
    .getCollection('PAPER_ITEM')
    .filter((item) => item.getText() === 'New shelves')
    .at(-1)
  if (!pasted) throw new Error('Nothing was pasted')
  const [above, below] = [client.get('stock'), pasted].map((each) =>
    locateBranch(each, client.entityManager),
  )
  const room = below.y - below.height / 2 - above.y - above.height / 2
  expect([below.x, room > 0 && room < 20]).toEqual([above.x, isClear])
  await client.written()
})

test('a new box stands beside its parent, with room for the line between them', async () => {
  const { client, engine } = await start('box')
  const places = new FreePlaces(engine.mindMap, client.entityManager)
  const place = places.find([client.get('list')], client.get('wood'), { x: -200, y: 0 })
  expect(place).toEqual({ x: -300, y: 0 })
  await client.written()
})
