import { useLayoutEffect, useMemo } from 'react'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { useLoadCount } from '../../../ui/base/useLoadCount'
import { type FeedFilter, ProjectFeed } from './ProjectFeed'

/** The history of a board, as far as the filter wants it. Keep the filter the same until it changes. */
export function useProjectFeed(projectId: string, filter: FeedFilter): ProjectFeed {
  const entityManager = useEntityManager()
  const loads = useLoadCount()
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a load everything begins anew
  const feed = useMemo(
    () => new ProjectFeed(entityManager, projectId, filter),
    [entityManager, projectId, filter, loads],
  )
  useLayoutEffect(() => feed.listen(), [feed])
  useForceRender(feed)
  return feed
}
