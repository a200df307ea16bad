import { MapLooks } from '../../../../layout/drawing/MapLooks'
import { startEngine } from '../../../../layout/testing/startEngine'
import { findBarPlace } from './barGeometry'

const write = (text: string) => ({
  text,
  richText: { blocks: [{ text, inlineStyleRanges: [], entityRanges: [] }], entityMap: {} },
})

const idea = { type: 'mainidea', relative: { x: 0, y: 0 }, ...write('Day') } as const
const size = { width: 225, height: 66 }
const box = (y: number) => ({
  parentId: 'idea',
  relative: { x: 500, y },
  ...size,
  ...write('Hall'),
})

async function findBar(paper: object, items: object, zoom = 1) {
  const { client, engine } = await startEngine({ idea, ...items }, { layoutType: 'NONE', ...paper })
  const { entityManager, mindMap } = engine
  const looks = new MapLooks({ entityManager, paper: mindMap, getPictureSize: () => null })
  const nodes = engine.node ? engine.flattenTree(engine.node) : []
  looks.measure(nodes)
  engine.performLayout()
  for (const node of nodes) looks.get(node)
  const active = nodes.find(({ id }) => id === 'it')
  if (!active) throw new Error('Not on the map')
  await client.written()
  return findBarPlace(active, nodes, { zoom, room: 1000 }).isBelow ? 'below' : 'above'
}

test.each([
  ['above', 'alone', {}],
  ['below', 'with another one above it', { above: box(-80) }],
  ['above', 'with others on both sides', { above: box(-80), below: box(100) }],
])('the bar of a box is %s it: %s', async (place, _, others) => {
  expect(await findBar({ themeId: 'box' }, { it: box(0), ...others })).toBe(place)
})

/** Two of them lie where the bar would be below the line. */
const round = { ...box(470), boxShape: 'rounded' }

const line = (y: number) => ({
  parentId: 'idea',
  relative: { x: 400, y },
  ...write('Programme of the day'),
})

test.each([
  ['above', 'ends at the same height', 0, {}],
  ['below', 'ends lower', 400, {}],
  [
    'below',
    'has others below it, whose texts are covered rather than its own',
    400,
    { a: round, b: round },
  ],
])('the bar of a line is %s it where that %s', async (place, _, y, others) => {
  expect(await findBar({ themeId: 'organic' }, { it: line(y), ...others })).toBe(place)
})
