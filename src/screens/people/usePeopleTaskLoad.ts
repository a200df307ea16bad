import { useEffect, useMemo } from 'react'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { useWhenOnline } from '../../ui/kit/useWhenOnline'
import { PeopleTaskLoad } from './PeopleTaskLoad'

/** Fetches what the counts of exchanged tasks lack, as the view comes. */
export function usePeopleTaskLoad(): PeopleTaskLoad {
  const entityManager = useEntityManager()
  const load = useMemo(() => new PeopleTaskLoad(entityManager), [entityManager])
  useForceRender(load)
  useEffect(() => load.start(), [load])
  useWhenOnline(() => load.state.hasFailed && load.refresh())
  return load
}
