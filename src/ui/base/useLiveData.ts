import { useLayoutEffect, useMemo } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import { useEntityManager } from './useEntityManager'
import { useForceRender } from './useForceRender'
import { useLoadCount } from './useLoadCount'
import type { EventSource } from './ViewEvents'

interface LiveData<Value> extends EventSource {
  readonly value: Value
  listen(): () => void
}

/**
 * An extract of the store that keeps itself up to date, for screens over more entities than can be
 * read anew at each change; others take `useLiveList`. Each load of all data makes it anew.
 */
export function useLiveData<Value>(
  Extract: new (entityManager: EntityManager) => LiveData<Value>,
): Value {
  const entityManager = useEntityManager()
  const loads = useLoadCount()
  // biome-ignore lint/correctness/useExhaustiveDependencies: another store is empty until its load ends
  const data = useMemo(() => new Extract(entityManager), [Extract, loads])
  useLayoutEffect(() => data.listen(), [data])
  useForceRender(data)
  return data.value
}
