import { MapClient } from '../../models/testing/MapClient'
import { LayoutManager } from '../engine/LayoutManager'
import { SelectionHandler } from '../engine/SelectionHandler'

export type Items = Parameters<typeof MapClient.start>[0]

/** Siblings stand in the order in which they are given. */
const order = (items: Items): Items =>
  Object.fromEntries(
    Object.entries(items).map(([id, item], index) => [id, { listPosition: 1024 * index, ...item }]),
  )

/** A client that shows a mind map, with the layout engine of that map and a view that only records. */
export async function startEngine(items: Items, paper?: object) {
  const client = await MapClient.start(order(items), paper)
  await client.written()
  const { entityManager } = client
  const mindMap = entityManager.getCollection('PAPER').get('map')
  if (!mindMap) throw new Error('No map')
  const view = {
    stopScrolling: jest.fn(),
    centreOnRect: jest.fn(),
    bringIntoView: jest.fn(),
    scrollBy: jest.fn(),
  }
  const engine = new LayoutManager({
    entityManager,
    mindMap,
    selectionHandler: new SelectionHandler({ entityManager, multiSelect: true }),
    scroller: { ...view, getScrollerValues: () => ({ zoom: 0.5 }), getScroller: () => view },
  })
  const held = entityManager.getCollection('PAPER_ITEM')
  engine.initialiseModel(
    held.filterByType('mainidea'),
    held.filterByType('relationship'),
    held.filterByType('category'),
  )
  return { client, engine, view }
}
