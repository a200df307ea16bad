import { useEffect, useRef, useState } from 'react'
import { isFailure } from '../../../api/isFailure'
import { EventBus } from '../../../app/eventBus'
import type { EntityManager } from '../../../entities/EntityManager'
import { isMapLoaded, loadMap } from '../../../models/maps/loadMap'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'
import { useWhenOnline } from '../../../ui/kit/useWhenOnline'

/** An item of a mind map: a branch, the central idea or a category. */
export interface BranchPlace {
  item: PaperItemModel
  paper: PaperModel
}

interface OpenBranch {
  /** What was shown stays when it has gone, until the screen is left. */
  place: BranchPlace | null
  isGone: boolean
  /** The map is on its way: the branch may have more children than the device knows of. */
  isLoading: boolean
  hasFailed: boolean
  retry: () => void
}

/** Follows an item, and asks the service for what the device lacks of it and its mind map. */
export function useBranch(id: string): OpenBranch {
  const store = useEntityManager()
  // A load of all data tells no listeners.
  useForceRender(EventBus, 'em:user:set')
  const [items, papers] = [store.getCollection('PAPER_ITEM'), store.getCollection('PAPER')]
  const item = useEntityValue(items, 'add remove', () => items.get(id))
  const paperId = item?.getPaperId() ?? ''
  const paper = useEntityValue(papers, 'add remove', () => papers.get(paperId))
  const last = useRef<BranchPlace | null>(null)
  if (item && paper) last.current = { item, paper }
  const place = last.current
  return { place, isGone: place !== null && !(item && paper), ...useLoad(id, store) }
}

async function load(id: string, store: EntityManager): Promise<void> {
  const held = store.getCollection('PAPER_ITEM').get(id)
  const item = held ?? (await store.retrieveEntityAsync({ type: 'PAPER_ITEM', id }))
  await loadMap(item.getPaperId(), store)
}

function isHeld(id: string, store: EntityManager): boolean {
  const item = store.getCollection('PAPER_ITEM').get(id)
  return !!item && isMapLoaded(item.getPaperId(), store)
}

function useLoad(id: string, store: EntityManager) {
  const [isLoading, setIsLoading] = useState(() => !isHeld(id, store))
  const [hasFailed, setHasFailed] = useState(false)
  const [attempt, setAttempt] = useState(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks again
  useEffect(() => {
    if (isHeld(id, store)) return setIsLoading(false)
    let isOpen = true
    const end = (answer: unknown) => {
      if (!isOpen) return
      setHasFailed(isFailure(answer))
      setIsLoading(false)
    }
    setIsLoading(true)
    // What fails leaves the screen with what the device holds. An answer after it is of use to others.
    load(id, store).then(end, end)
    return () => {
      isOpen = false
    }
  }, [id, store, attempt])
  const retry = () => setAttempt(attempt + 1)
  useWhenOnline(() => !isLoading && retry())
  return { isLoading, hasFailed, retry }
}
