import type { LayoutManager } from '../engine/LayoutManager'
import { getNodes } from '../engine/layoutTree'
import { StyleManager } from '../styles/StyleManager'
import type { MapLooks } from './MapLooks'

/** Gives the items of a map the looks, sizes and places in which they are seen. */
export function layOutMap(engine: LayoutManager, looks: MapLooks, styles: StyleManager): void {
  const { entityManager, mindMap } = engine
  styles.styleChanged(mindMap.id, StyleManager.getStyle(mindMap), false)
  const items = entityManager.getCollection('PAPER_ITEM').filterByPaperId(mindMap.id)
  engine.initialiseModel(
    items.filterByType('mainidea'),
    items.filterByType('relationship'),
    items.filterByType('category'),
  )
  looks.measure(getNodes(engine))
  engine.performLayout({ animate: false, persist: false })
  // Branches that have come meanwhile are part of the tree only now.
  if (looks.measure(getNodes(engine))) engine.performLayout({ animate: false, persist: false })
}
