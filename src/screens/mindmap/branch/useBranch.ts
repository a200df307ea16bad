import { useRef } from 'react'
import { EventBus } from '../../../app/eventBus'
import type { EntityManager } from '../../../entities/EntityManager'
import { isMapLoaded, loadMap } from '../../../models/maps/loadMap'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'
import { type Load, useLoad } from '../../../ui/kit/useLoad'

/** An item of a mind map: a branch, the central idea or a category. */
export interface BranchPlace {
  item: PaperItemModel
  paper: PaperModel
}

interface OpenBranch {
  /** What was shown stays when it has gone, until the screen is left. */
  place: BranchPlace | null
  isGone: boolean
  /** While the map is on its way, the branch may have more children than the device knows of. */
  load: Load
}

/** Follows an item, and asks the service for what the device lacks of it and its mind map. */
export function useBranch(id: string): OpenBranch {
  const entityManager = useEntityManager()
  // A load of all data tells no listeners.
  useForceRender(EventBus, 'em:user:set')
  const [items, papers] = [
    entityManager.getCollection('PAPER_ITEM'),
    entityManager.getCollection('PAPER'),
  ]
  const item = useEntityValue(items, 'add remove', () => items.get(id))
  const paperId = item?.getPaperId() ?? ''
  const paper = useEntityValue(papers, 'add remove', () => papers.get(paperId))
  const last = useRef<BranchPlace | null>(null)
  if (item && paper) last.current = { item, paper }
  const place = last.current
  const load = useLoad(() => loadBranch(id, entityManager), {
    isHeld: () => isHeld(id, entityManager),
  })
  return { place, isGone: place !== null && !(item && paper), load }
}

/** An answer after the screen has been left is of use to others. */
async function loadBranch(id: string, entityManager: EntityManager): Promise<void> {
  const held = entityManager.getCollection('PAPER_ITEM').get(id)
  const item = held ?? (await entityManager.retrieveEntityAsync({ type: 'PAPER_ITEM', id }))
  await loadMap(item.getPaperId(), entityManager)
}

function isHeld(id: string, entityManager: EntityManager): boolean {
  const item = entityManager.getCollection('PAPER_ITEM').get(id)
  return !!item && isMapLoaded(item.getPaperId(), entityManager)
}
