import { forgetShape, sendBranchLayouts } from '../../models/maps/branchMoves'
import { isMapLoaded } from '../../models/maps/loadMap'
import type { PaperModel } from '../../models/maps/PaperModel'
import { type LayoutType, LayoutTypes } from '../../models/maps/paperLayout'
import { LayoutManager } from '../engine/LayoutManager'
import { getShownNodes } from '../engine/layoutTree'
import { storePlace } from '../engine/nodePositions'
import { NO_VIEW } from '../engine/PaperActions'
import { SelectionHandler } from '../engine/SelectionHandler'
import { StyleManager } from '../styles/StyleManager'
import { layOutMap } from './layOutMap'
import { MapLooks, type MapLooksOptions } from './MapLooks'

type Surroundings = Pick<MapLooksOptions, 'entityManager' | 'getPictureSize'>

/**
 * Gives an organic map another kind of layout, for everybody. Its branches, if the device holds them, stay where
 * the one before has shown them: what is stored of their places was never seen.
 */
export function changeLayout(
  paper: PaperModel,
  layoutType: LayoutType,
  surroundings: Surroundings,
): void {
  const { entityManager } = surroundings
  const wasLaidOut = paper.getLayoutType() !== LayoutTypes.NONE
  if (wasLaidOut && isMapLoaded(paper.id, entityManager)) keepShownPlaces(paper, surroundings)
  paper.setLayoutType(entityManager, layoutType)
}

function keepShownPlaces(paper: PaperModel, surroundings: Surroundings): void {
  const { entityManager } = surroundings
  storeShownPlaces(paper, surroundings)
  const branches = entityManager
    .getCollection('PAPER_ITEM')
    .filterByPaperIdAndType(paper.id, 'node').models
  // The bends of the branches were made for other places.
  if (paper.getLayoutType() === LayoutTypes.FULL) branches.forEach(forgetShape)
  sendBranchLayouts(paper.id, branches, entityManager)
}

/** Lays the map out as its views do, whether one is open or not. */
function storeShownPlaces(paper: PaperModel, surroundings: Surroundings): void {
  const { entityManager } = surroundings
  const engine = new LayoutManager({
    entityManager,
    mindMap: paper,
    selectionHandler: new SelectionHandler({ entityManager }),
    scroller: NO_VIEW,
  })
  const looks = new MapLooks({ ...surroundings, paper })
  layOutMap(engine, looks, new StyleManager(entityManager))
  for (const node of getShownNodes(engine)) storePlace(engine, node)
  engine.cleanup()
}
