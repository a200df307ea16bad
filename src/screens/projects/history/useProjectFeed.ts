import { useLayoutEffect, useMemo, useReducer } from 'react'
import { EventBus } from '../../../app/eventBus'
import { useEntityListener } from '../../../ui/base/useEntityListener'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { type FeedFilter, ProjectFeed } from './ProjectFeed'

/** The history of a board, as far as the filter wants it. Keep the filter the same until it changes. */
export function useProjectFeed(projectId: string, filter: FeedFilter): ProjectFeed {
  const entityManager = useEntityManager()
  // A load of all data tells no listeners, and may bring another store.
  const [loads, countLoad] = useReducer((count: number) => count + 1, 0)
  useEntityListener(EventBus, 'em:user:set', countLoad)
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a load everything begins anew
  const feed = useMemo(
    () => new ProjectFeed(entityManager, projectId, filter),
    [entityManager, projectId, filter, loads],
  )
  useLayoutEffect(() => feed.listen(), [feed])
  useForceRender(feed)
  return feed
}
