import type { EntityManager } from '../../src/entities/EntityManager'
import type { LayoutManager } from '../../src/layout/engine/LayoutManager'
import { PaperActions } from '../../src/layout/engine/PaperActions'
import type { LayoutNode } from '../../src/layout/engine/types'
import { StyleManager } from '../../src/layout/styles/StyleManager'
import { getBoxHeight, getBoxWidth, getHeightClass } from '../../src/layout/text/boxSizes'
import { processRichText } from '../../src/layout/text/processRichText'
import type { PaperModel } from '../../src/models/maps/PaperModel'

/** Gives every item the size that its classes name, or its text needs. */
function measure(entityManager: EntityManager, paper: PaperModel, nodes: LayoutNode[]): void {
  for (const node of nodes) {
    const { model, depth } = node
    model.setWidth(entityManager, getBoxWidth(model, paper, depth))
    if (getHeightClass(model) !== 'auto-h') model.setHeight(entityManager, getBoxHeight(model))
    processRichText(entityManager, paper, node, '', 0, 0)
  }
}

/** The map in another style, tidied up. */
export function layOutMap(
  entityManager: EntityManager,
  paper: PaperModel,
  styleId: string,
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
  measure(entityManager, paper, engine.flattenTree(engine.node))
  engine.performLayout()
  paper.set('layoutType', styles.getLayoutForStyle(styleId))
  engine.performLayout()
  return engine
}
