import { PatchBuilder } from '../../entities/PatchBuilder'
import type { PaperItemAttributes } from '../../models/maps/branchAttributes'
import type { NodeModel } from '../../models/maps/NodeModel'
import { startEngine } from '../testing/startEngine'

/** A box of 130 × 42 whose outer edge lies there, as seen from the parent's point. */
const box = (parentId: string, x: number, y: number) =>
  ({
    parentId,
    relative: { x, y },
    width: 130,
    height: 42,
    nodeWidth: 'small-w',
    boxShape: 'rounded',
  }) as const

const free = { themeId: 'organic', layoutType: 'NONE' }

async function start(paper: object = free) {
  const items = {
    idea: { type: 'mainidea', relative: { x: 0, y: 0 }, width: 200, height: 80 },
    right: box('idea', 300, 0),
    child: box('right', 200, 0),
    below: box('idea', 300, 100),
    left: box('idea', -300, 0),
  } as const
  const { client, engine } = await startEngine(items, paper)
  engine.performLayout()
  const getNode = (id: string) => engine.lookupNode(null, id)
  return { client, engine, getNode }
}

test('a point hits the box that holds it, but not what is being moved or was cut', async () => {
  const { client, engine, getNode } = await start()
  const hit = (x: number, y: number, excluded?: string) =>
    engine.nearest(x, y, excluded ? getNode(excluded) : null)?.id
  expect([hit(-100, 40), hit(170, 21), hit(300, 0), hit(-170, 0), hit(301, 0)]).toEqual([
    'idea',
    'right',
    'right',
    'left',
    undefined,
  ])
  expect([hit(450, 0, 'right'), hit(200, 0, 'child'), hit(0, 0, 'right')]).toEqual([
    undefined,
    undefined,
    undefined,
  ])
  expect(hit(200, 100, 'right')).toBe('below')
  client.get('left').cut = true
  expect(hit(-200, 0)).toBeUndefined()
})

test('the nearest node is the one whose point is closest, or while moving, whose box', async () => {
  const { engine, getNode } = await start()
  const find = (x: number, y: number, excluded?: string, limit?: number) =>
    engine.nearestNode(x, y, excluded ? getNode(excluded) : null, limit)?.id
  expect([find(120, 0), find(300, 50), find(300, 70), find(360, 0), find(359, 0)]).toEqual([
    'idea',
    'right',
    'below',
    undefined,
    'right',
  ])
  expect(find(400, 0, undefined, 101)).toBe('right')
  expect([find(200, 60, 'right'), find(200, 60, 'child'), find(320, 60, 'child')]).toEqual([
    'below',
    'below',
    undefined,
  ])
})

test('an area gives the items in it until they are taken out', async () => {
  const { client, engine, getNode } = await start()
  const find = (x: number, w: number) =>
    engine.findNodesByRect({ x, y: -10, w, h: 20 }).map(({ id }) => id)
  expect([find(300, 10), find(301, 10), find(-200, 400)]).toEqual([
    ['right'],
    [],
    ['idea', 'right', 'left'],
  ])
  expect(engine.rtree.findBranches({ x: 100, y: 0, w: 60, h: 1 })).toEqual([
    'edge-right',
    'edge-below',
  ])
  const [map, right] = [engine.mindMap, client.get('right')]
  map.trigger('removeNodeFromRTree', right)
  map.trigger('removeNodeFromRTree', 'edge-right')
  expect(find(300, 10)).toEqual([])
  expect(engine.rtree.findBranches({ x: 100, y: 0, w: 60, h: 1 })).toEqual(['edge-below'])
  map.trigger('updateNodeInRTree', right)
  expect(find(300, 10)).toEqual(['right'])
  expect(engine.getNodeBounds(right)).toMatchObject({ x: 170, y: -21, width: 130, height: 42 })
  expect(engine.getNodeBounds(right, true)).toMatchObject({
    x: 155,
    y: -36,
    width: 160,
    height: 72,
  })
  expect([getNode('gone'), engine.nearest(999, 999)]).toEqual([null, null])
})

test('a moved branch takes the looks of its new parent where it has looks of its own', async () => {
  const { client, engine } = await start({ themeId: 'box' })
  const [right, left] = ['right', 'left'].map((id) => client.get(id))
  left?.set({ edgeShape: 'wave', strokeColour: '#000000' })
  right?.set({ strokeColour: '#ffffff' })
  const getPatches = (parent = right) => {
    const builder = new PatchBuilder<PaperItemAttributes>()
    if (parent && left) engine.applyParentStyles(parent, left, builder)
    return builder.getPatches().map(({ path, value }) => [path, value])
  }
  expect(getPatches()).toEqual([
    ['/strokeColour', '#ffffff'],
    ['/edgeShape', null],
    ['/strokeWidth', 8],
    ['/boxShape', 'rounded'],
  ])
  expect(getPatches(client.get('idea'))).toEqual([])
  engine.mindMap.set('themeId', 'organic')
  expect(getPatches().map(([path]) => path)).not.toContain('/boxShape')
})

test('control points are sent even when they are the same again', async () => {
  const { client, engine } = await start()
  const branch = client.get('right') as NodeModel
  const points = [{ x: 0.5, y: 0.1 }]
  engine.updateControlPoints(branch, points)
  engine.updateControlPoints(branch, points)
  const sent = ['right', ['/controlPoints', points]]
  expect(client.takeSent()).toEqual([sent, sent])
  await client.written()
})
