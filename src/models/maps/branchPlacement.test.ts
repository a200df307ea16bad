import { MapClient } from '../testing/MapClient'
import { getInsertListPosition, getLastPosition, placeBelow } from './branchPlacement'

let client: MapClient

const start = async (items: Parameters<typeof MapClient.start>[0], paper = {}) => {
  client = await MapClient.start(items, paper)
  for (const item of client.entityManager.getCollection('PAPER_ITEM').models) {
    const parent = item.getParentModel(client.entityManager)
    const { x, y } = item.get('relative') ?? { x: 0, y: 0 }
    // As the layout leaves them: every item after its parent.
    Object.assign(item, { absX: (parent?.absX ?? 0) + x, absY: (parent?.absY ?? 0) + y })
  }
}
const getPaper = () => client.get('idea').getPaper(client.entityManager) as never
const place = (id: string, options = {}) =>
  placeBelow(client.get(id), { paper: getPaper(), entityManager: client.entityManager, ...options })

afterEach(() => client.written())

test('a new branch stands clear of the others, where there is more room', async () => {
  await start({
    idea: { type: 'mainidea', relative: { x: 500, y: 300 } },
    one: { parentId: 'idea', relative: { x: 200, y: 60 }, listPosition: 1024 },
    two: { parentId: 'idea', relative: { x: 200, y: 90 }, listPosition: 3072 },
    west: { parentId: 'idea', relative: { x: -200, y: -40 }, listPosition: 500 },
    leaf: { parentId: 'west', relative: { x: -200, y: 100 } },
  })
  expect(place('idea')).toEqual({ x: -500, y: 0 })
  expect(place('idea', { side: 'right' })).toEqual({ x: 500, y: 110 })
  expect(place('idea', { side: 'left', isBox: true })).toEqual({ x: -700, y: -20 })
  expect([place('one'), place('one', { isBox: true })]).toEqual([
    { x: 200, y: 0 },
    { x: 350, y: 0 },
  ])
  expect(place('west')).toEqual({ x: -200, y: 120 })

  const [idea, one, two, west] = ['idea', 'one', 'two', 'west'].map(client.get, client) as never[]
  expect(getInsertListPosition([one, two, west], two, idea)).toBe(2048)
  expect(getInsertListPosition([one, two, west], one, idea)).toBe(2048)
  expect(getInsertListPosition([one, two, west], west, idea)).toBe(1024)
})

test('a new branch comes last, wherever the layout and its siblings’ order have led', async () => {
  await start({
    idea: { type: 'mainidea', relative: { x: 500, y: 300 } },
    high: { parentId: 'idea', relative: { x: 300, y: 90 }, listPosition: 1024 },
    // Dragged to the top of the list.
    low: { parentId: 'idea', relative: { x: 300, y: 190 }, listPosition: 512 },
    west: { parentId: 'idea', relative: { x: -300, y: 0 }, listPosition: 4096 },
  })
  Object.assign(client.get('low'), { absY: 330 })
  expect(place('idea', { side: 'right' })).toEqual({ x: 500, y: 210 })
  const [idea, high, low, west] = ['idea', 'high', 'low', 'west'].map(client.get, client) as never[]
  expect(getLastPosition([high, low, west], low, idea)).toBe(2048)
  expect([getLastPosition([west], high, idea), getLastPosition([], high, idea)]).toEqual([
    1024, 1024,
  ])
})
