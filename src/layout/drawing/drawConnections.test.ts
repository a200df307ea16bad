import { StyleManager } from '../styles/StyleManager'
import { type Items, startEngine } from '../testing/startEngine'
import { listConnections } from './drawConnections'
import { MapLooks } from './MapLooks'

const box = { width: 100, height: 40, boxShape: 'rounded', nodeHeight: 'small-h' } as const

const line = (sourceId: string, targetId: string, more: object = {}) =>
  ({ type: 'relationship', sourceId, targetId, ...more }) as const

async function draw(items: Items, paper: object = {}) {
  const { client, engine } = await startEngine(
    {
      idea: { type: 'mainidea', relative: { x: 500, y: 500 }, text: 'Wood' },
      oak: { parentId: 'idea', relative: { x: 400, y: -200 }, ...box },
      ash: { parentId: 'idea', relative: { x: 400, y: 200 }, ...box },
      leaf: { parentId: 'ash', relative: { x: 200, y: 0 }, ...box },
      ...items,
    },
    { themeId: 'freehand', layoutType: 'NONE', ...paper },
  )
  const { entityManager, mindMap } = engine
  new StyleManager(entityManager).styleChanged('map', 'freehand', false)
  engine.performLayout()
  await client.written()
  const looks = new MapLooks({ entityManager, paper: mindMap, getPictureSize: () => null })
  const find = (id: string) => looks.get(engine.lookupNode(null, id) as never).box
  return { lines: listConnections(engine, looks), find }
}

test('a connection runs straight from edge to edge, with its own pattern, ends and colours', async () => {
  const { lines, find } = await draw({
    join: line('oak', 'ash'),
    back: line('ash', 'oak', {
      edgeStyle: 'solid',
      edgeStartColour: '#f00',
      edgeEndColour: '#f00',
    }),
  })
  const [oak, ash] = [find('oak'), find('ash')]
  const edges = [(oak?.y ?? 0) + (oak?.height ?? 0), ash?.y]
  expect(lines[0]?.points.map(({ y }) => y)).toEqual(edges)
  expect(lines.map(({ line: { dashes, paint, ends } }) => [dashes, paint, ends.length])).toEqual([
    ['10, 10', '#3c3f43', 2],
    [undefined, '#f00', 2],
  ])
})

test.each<[what: string, items: Items, ids: string[]]>([
  ['one of its ends has gone', { join: line('oak', 'elm') }, []],
  [
    'one of its ends is folded away',
    {
      ash: { parentId: 'idea', relative: { x: 400, y: 200 }, ...box, collapsed: true },
      leaf: { parentId: 'ash', relative: { x: 200, y: 0 }, ...box },
      join: line('oak', 'leaf'),
      other: line('oak', 'ash'),
    },
    ['other'],
  ],
  [
    'its ends lie on each other',
    { elm: { parentId: 'idea', relative: { x: 420, y: -190 }, ...box }, join: line('oak', 'elm') },
    [],
  ],
])('no connection is drawn where %s', async (_, items, ids) => {
  const { lines } = await draw(items)
  expect(lines.map(({ id }) => id)).toEqual(ids)
})
