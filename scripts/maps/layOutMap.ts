import type { EntityManager } from '../../src/entities/EntityManager'
import type { MapLooks } from '../../src/layout/drawing/MapLooks'
import type { LayoutManager } from '../../src/layout/engine/LayoutManager'
import { PaperActions } from '../../src/layout/engine/PaperActions'
import { StyleManager } from '../../src/layout/styles/StyleManager'
import type { PaperModel } from '../../src/models/maps/PaperModel'

/** The map in another style, tidied up. */
export function layOutMap(
  entityManager: EntityManager,
  paper: PaperModel,
  styleId: string,
  looks: MapLooks,
): LayoutManager | null {
  const styles = new StyleManager(entityManager)
  const backgroundColor = styles.getBackgroundColourForStyle(styleId)
  paper.set({ themeId: styleId, layoutType: 'FULL', backgroundColor })
  styles.styleChanged(paper.id, styleId)

  const actions = new PaperActions({ entityManager, paperId: paper.id })
  actions.removeLayoutManager()
  const engine = actions.getLayoutManager()
  const items = entityManager.getCollection('PAPER_ITEM').filterByPaperId(paper.id)
  engine?.initialiseModel(
    items.filterByType('mainidea'),
    items.filterByType('relationship'),
    items.filterByType('category'),
  )
  if (!engine?.node) return null
  looks.measure(engine.flattenTree(engine.node))
  engine.performLayout()
  paper.set('layoutType', styles.getLayoutForStyle(styleId))
  engine.performLayout({ persist: true })
  return engine
}
