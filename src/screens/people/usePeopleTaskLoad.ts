import { useEffect, useMemo } from 'react'
import { EventBus } from '../../basics/eventBus'
import { useEntityListener } from '../../ui/base/useEntityListener'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { useWhenOnline } from '../../ui/kit/useWhenOnline'
import { PeopleTaskLoad } from './PeopleTaskLoad'

/** Fetches what the device lacks of the exchanged tasks, as the view comes. */
export function usePeopleTaskLoad(isWanted = true): PeopleTaskLoad {
  const entityManager = useEntityManager()
  const load = useMemo(() => new PeopleTaskLoad(entityManager), [entityManager])
  useForceRender(load)
  useEffect(() => {
    if (isWanted) load.start()
  }, [load, isWanted])
  useWhenOnline(() => load.state.hasFailed && load.refresh())
  // A load of all data doesn't bring them.
  useEntityListener(isWanted ? EventBus : null, 'em:user:set', load.refresh)
  return load
}
